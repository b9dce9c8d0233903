import { settings } from 'app/buildSettings';

/** The subtitles of the video about recovery phrases, in one language. */
export const getSubtitleUri = (language: string): string =>
  `${settings.mediaUrl}/app/videos/subtitles/secretPhrase/subtitles-${language}.vtt?raw=true`;

export const video_source_uri = `${settings.mediaUrl}/app/videos/recovery-phrase.mp4?raw=true`;
