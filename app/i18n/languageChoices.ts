/** The languages that users choose from, with the keys of their names. */
export const languageChoices = [
  { value: '1', locale: 'en', text: 'borvik.English' },
  { value: '2', locale: 'ja', text: 'borvik.Japanese' },
  { value: '3', locale: 'zh_CN', text: 'borvik.Chinese' },
  { value: '4', locale: 'ko', text: 'borvik.Korean' },
];
