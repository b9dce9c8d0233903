/** What screen readers say for controls that show no text. */
export const controlsTexts = {
  controls: {
    menu: '選單',
    accounts: '帳戶',
    messages: '訊息',
    scan: '掃描 QR 碼',
    show_password: '顯示密碼',
    hide_password: '隱藏密碼',
    clear: '清除',
    share: '分享',
    refresh: '重新整理',
    play: '播放',
    pause: '暫停',
    mute: '關閉聲音',
    unmute: '開啟聲音',
    increase: '增加{{name}}',
    decrease: '減少{{name}}',
    about: '關於{{name}}',
    must_be_number: '{{name}}必須是數字',
    must_be_at_least: '{{name}}不得小於 {{bound}}',
    must_be_at_most: '{{name}}不得大於 {{bound}}',
  },

  /** Short notes that go by themselves. */
  notes: {
    waiting: '請稍候…',
    success: '成功',
    failed: '失敗',
    no_private_key: '沒有私鑰',
    no_phrase: '沒有助記詞',
    export_failed: '匯出失敗：',
  },
};
