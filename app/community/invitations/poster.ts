import { settings } from 'app/buildSettings';
import cn from 'app/images/borvik/invitebg-cn.jpg';
import en from 'app/images/borvik/invitebg-en.jpg';
import ja from 'app/images/borvik/invitebg-ja.jpg';

const pictures = { cn, en, ja };

/** The poster for a locale: the picture in the app, and the address of its copy for saving. */
export function posterFor(locale: string) {
  const language = /^(zh|cn)/.test(locale) ? 'cn' : locale.startsWith('en') ? 'en' : 'ja';
  return {
    picture: pictures[language],
    url: `${settings.objectStoreUrl}/static/images/invitebg-${language}.jpg`,
  };
}
