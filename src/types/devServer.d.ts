declare module 'react-native/Libraries/Core/Devtools/getDevServer' {
  export default function getDevServer(): { url: string };
}
