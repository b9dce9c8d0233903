/** What screen readers say for controls that show no text. */
export const controlsTexts = {
  controls: {
    menu: '菜单',
    accounts: '账户',
    messages: '消息',
    scan: '扫描二维码',
    show_password: '显示密码',
    hide_password: '隐藏密码',
    clear: '清除',
    share: '分享',
    refresh: '刷新',
    play: '播放',
    pause: '暂停',
    mute: '关闭声音',
    unmute: '打开声音',
    increase: '增加{{name}}',
    decrease: '减少{{name}}',
    about: '关于{{name}}',
    must_be_number: '{{name}}必须是数字',
    must_be_at_least: '{{name}}不得小于 {{bound}}',
    must_be_at_most: '{{name}}不得大于 {{bound}}',
  },

  /** Short notes that go by themselves. */
  notes: {
    waiting: '请稍候…',
    success: '成功',
    failed: '失败',
    no_private_key: '没有私钥',
    no_phrase: '没有助记词',
    export_failed: '导出失败：',
  },
};
