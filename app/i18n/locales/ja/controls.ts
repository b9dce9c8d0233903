/** What screen readers say for controls that show no text. */
export const controlsTexts = {
  controls: {
    menu: 'メニュー',
    accounts: 'アカウント',
    scan: 'QRコードを読み取る',
    show_password: 'パスワードを表示',
    hide_password: 'パスワードを隠す',
    clear: '消去',
    share: '共有',
    refresh: '更新',
    network: 'ネットワーク',
    play: '再生',
    pause: '一時停止',
    mute: '音を消す',
    unmute: '音を出す',
  },

  /** Short notes that go by themselves. */
  notes: { waiting: 'お待ちください…', success: '完了しました', failed: '失敗しました' },
};
