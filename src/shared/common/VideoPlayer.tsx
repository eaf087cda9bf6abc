export interface PlayedVideo {
  address: string;
}

/** Plays at once and fills its place. */
export const VideoPlayer = ({ address }: PlayedVideo) => (
  // oxlint-disable-next-line jsx-a11y/media-has-caption -- colleagues' videos have none
  <video src={address} autoPlay controls playsInline style={{ width: '100%', height: '100%', background: '#000000' }} />
);
