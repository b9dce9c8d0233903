/** What screen readers say for controls that show no text. */
export const controlsTexts = {
  controls: {
    menu: 'Menu',
    accounts: 'Accounts',
    messages: 'Messages',
    scan: 'Scan a QR code',
    show_password: 'Show password',
    hide_password: 'Hide password',
    clear: 'Clear',
    share: 'Share',
    refresh: 'Refresh',
    play: 'Play',
    pause: 'Pause',
    mute: 'Turn sound off',
    unmute: 'Turn sound on',
    increase: 'Increase {{name}}',
    decrease: 'Decrease {{name}}',
    about: 'About: {{name}}',
    must_be_number: '{{name}} must be a number',
    must_be_at_least: '{{name}} must be at least {{bound}}',
    must_be_at_most: '{{name}} must be at most {{bound}}',
  },

  /** Short notes that go by themselves. */
  notes: {
    waiting: 'Waiting...',
    success: 'Success ! ',
    failed: 'Failed!',
    no_private_key: 'Empty private key  ',
    no_phrase: 'Empty mnemonic ',
    export_failed: 'Error to export ',
  },
};
