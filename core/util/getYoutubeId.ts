const PAGE = /^\s*(?:https?:)?(?:\/\/)?(?:[\w-]+\.)*(youtube\.com|youtube-nocookie\.com|youtu\.be)(?::\d+)?\/(\S*)\s*$/i;
const ID = '([\\w-]{11})(?![\\w-])';
const SHORT = new RegExp(`^${ID}`);
const IN_PATH = new RegExp(`^(?:embed|v)/${ID}`, 'i');
const IN_QUERY = new RegExp(`^[^#]*[?&]v=${ID}`);

/** Returns the video's id, or false if the URL isn't a YouTube video. */
export function getYoutubeId(url: string | null | undefined): string | false {
  const [, host = '', rest = ''] = url?.match(PAGE) ?? [];
  const found = host.toLowerCase() === 'youtu.be' ? rest.match(SHORT) : (rest.match(IN_PATH) ?? rest.match(IN_QUERY));
  return found?.[1] ?? false;
}
