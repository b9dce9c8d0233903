const names = { en: 'English', ja: '日本語', zh_CN: '简体中文', ko: '한국어' };

/** The languages that users choose from, each under its own name: whoever needs one may read no other. */
export const languageChoices = Object.entries(names).map(([locale, label]) => ({
  key: locale,
  value: locale,
  label,
}));
