import { currentLocale, onLocaleChange } from 'app/i18n/strings';

/**
 * The same faces as in `app/fonts`, packed for browsers. Each serves all weights that are asked of it: the browser
 * shall thicken only what it draws in other typefaces.
 */
const face = (name: string) => `@font-face {
  font-family: "${name}"; src: url("/fonts/${name}.woff2") format("woff2"); font-weight: 1 999; font-display: swap;
}`;

const pageStyles = `
${face('AppSans-Regular')}
${face('AppSans-Bold')}
html { -webkit-font-smoothing: antialiased; }
/* Korean lines break between words, not inside them. */
html:lang(ko) { word-break: keep-all; }
:focus { outline: none; }
:focus-visible { outline: 2px solid #0489a8; }
:where(:focus-visible) { outline-offset: 2px; }
input:focus-visible, textarea:focus-visible, [tabindex="-1"]:focus-visible { outline: none; }
`;

/**
 * React Native Web lets Space activate only buttons, but users expect it to work on check boxes and radio buttons too.
 */
function pressWithSpace(event: KeyboardEvent) {
  const { target } = event;
  if (event.key !== ' ' || !(target instanceof HTMLElement)) return;
  if (!target.matches('div[role=checkbox], div[role=radio], div[role=switch], [role=tab], [role=menuitem]'))
    return;
  event.preventDefault();
  if (!event.repeat) target.click();
}

let prepared = false;

/**
 * Sets up the page: loads the app's font, sets the language that selects CJK glyph forms, and adds a keyboard focus
 * ring.
 */
export function prepareDrawing() {
  if (prepared) return;
  prepared = true;
  const style = document.createElement('style');
  style.textContent = pageStyles;
  document.head.append(style);
  document.addEventListener('keydown', pressWithSpace);
  // Japanese and Chinese share characters that each writes in its own way: the page's language chooses.
  const tellLanguage = () => {
    document.documentElement.lang = currentLocale();
  };
  tellLanguage();
  onLocaleChange(tellLanguage);
}
