import { Placeholder } from '#/app/router/Placeholder';

export const Login = () => <Placeholder name="login" />;
