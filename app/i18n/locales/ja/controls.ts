/** What screen readers say for controls that show no text. */
export const controlsTexts = {
  controls: {
    menu: 'メニュー',
    accounts: 'アカウント',
    messages: 'メッセージ',
    scan: 'QRコードを読み取る',
    show_password: 'パスワードを表示',
    hide_password: 'パスワードを隠す',
    clear: '消去',
    share: '共有',
    refresh: '更新',
    play: '再生',
    pause: '一時停止',
    mute: '音を消す',
    unmute: '音を出す',
    increase: '{{name}}を上げる',
    decrease: '{{name}}を下げる',
    about: '{{name}}について',
    must_be_number: '{{name}}は数値で入力してください',
    must_be_at_least: '{{name}}は{{bound}}以上にしてください',
    must_be_at_most: '{{name}}は{{bound}}以下にしてください',
  },

  /** Short notes that go by themselves. */
  notes: {
    waiting: 'お待ちください…',
    success: '完了しました',
    failed: '失敗しました',
    no_private_key: '秘密鍵がありません',
    no_phrase: 'リカバリーフレーズがありません',
    export_failed: 'エクスポートできませんでした：',
  },
};
