export const backupTexts = {
  secure_your_wallet: {
    title: 'Secure your wallet',
    step_1: 'Step 1:',
    step_1_description: 'Create a password',
    step_2: 'Step 2:',
    step_2_description: 'Save your Secret Recovery Phrase',
    info_text_1: 'Take a few minutes to protect your wallet.',
    info_text_2: 'It only takes two steps:',
    cta_text: 'Start',
    creating_password: 'Creating password...',
  },

  protect_your_wallet_modal: {
    title: 'Protect your wallet',
    body_for_password:
      'Protect your wallet by setting a password and saving your Secret Recovery Phrase (required).',
    body_for_seedphrase:
      'Now that value was added to your wallet, protect your wallet by setting a password and saving your Secret Recovery Phrase (required).',
    button: 'Protect wallet',
  },

  protect_wallet_modal: {
    title: 'Protect your wallet',
    top_button: 'Protect wallet',
    bottom_button: 'Remind me later',
    text: 'Don’t risk losing your funds. Protect your wallet by saving your Secret Recovery Phrase in a place you trust.',
    text_bold:
      'It’s the only way to recover your wallet if you get locked out of the app or get a new device.',
    action: 'Learn more',
  },

  backup_alert: {
    title: 'Protect your wallet',
    left_button: 'Remind me later',
    right_button: 'Protect wallet',
  },

  account_backup_step_1: {
    title: 'Secure your wallet',
    info_text_1_1: 'Don’t risk losing your funds. Protect your wallet by saving your',
    info_text_1_2: 'Secret Recovery Phrase',
    info_text_1_3: 'in a place you trust.',
    info_text_1_4:
      'It’s the only way to recover your wallet if you get locked out of the app or get a new device.',
    skip_button_cancel: 'Secure now',
    skip_button_confirm: 'Skip',
    skip_title: 'Skip account security?',
    skip_check: 'I understand that until I back up my Secret Recovery Phrase, I can lose all my assets.',
    what_is_seedphrase_title: 'What is a “Secret Recovery Phrase”?',
    what_is_seedphrase_text_1:
      'A Secret Recovery Phrase is a set of words that holds all the information about your wallet, including your funds. It’s like a secret code that opens your entire wallet.',
    what_is_seedphrase_text_2:
      'You must keep your Secret Recovery Phrase secret and safe. If someone gets your Secret Recovery Phrase, they’ll gain control over your accounts.',
    what_is_seedphrase_text_3:
      'Save it in a place where only you can get to it. If you lose it, not even Lumacor can help you recover it.',
    remind_me_later: 'Remind me later',
    remind_me_later_subtext: '(Not recommended)',
    cta_text: 'Start',
    cta_subText: 'Highly recommended',
  },

  account_backup_step_1B: {
    title: 'Secure your wallet',
    subtitle_1: "Secure your wallet's",
    subtitle_2: 'Secret Recovery Phrase.',
    cta_text: 'Start',
    learn_more: 'Learn more',
    why_important: 'Why is it important?',
    manual_title: 'Manual',
    manual_subtitle: 'Write your Secret Recovery Phrase on paper and keep it in a safe place.',
    manual_security: 'Security level: Very strong',
    risks_title: 'Risks are:',
    risks_1: 'You lose it',
    risks_2: 'You forget where you put it',
    risks_3: 'Someone else finds it',
    other_options: "Other options: It doesn't have to be paper!",
    tips_title: 'Tips:',
    tips_1: 'Keep it in a bank vault',
    tips_2: 'Keep it in a safe',
    tips_3: 'Keep it in several secret places',
    why_secure_title: 'Protect your wallet',
    why_secure_1:
      'Don’t risk losing your funds. Protect your wallet by saving your Secret Recovery Phrase in a place you trust.',
    why_secure_2:
      'It’s the only way to recover your wallet if you get locked out of the app or get a new device.',
  },

  account_backup_step_2: {
    cancel_backup_title: 'Cancel Backup',
    cancel_backup_message:
      'We highly recommend you to save your Secret Recovery Phrase in order to restore your wallet.',
    cancel_backup_ok: "Yes, I'll take the risk",
    cancel_backup_no: 'No, back up now',
    title: 'Important',
    info: 'Your Secret Recovery Phrase is the only way to restore your wallet.',
    info_2_1: 'Write it down,',
    info_2_2: 'keep it safe',
    info_2_3: 'and never share it with anyone.',
    cta_text: 'Continue',
  },

  account_backup_step_3: {
    cancel_backup_title: 'Cancel Backup',
    cancel_backup_message:
      'We highly recommend you to save your Secret Recovery Phrase in order to restore your wallet.',
    cancel_backup_ok: "Yes, I'll take the risk",
    cancel_backup_no: 'No, back up now',
    title: 'Get ready to write down your phrase',
    info_text: 'Take pen and paper and make sure that nobody is watching your screen.',
    cta_text: "I'm ready",
  },

  account_backup_step_4: {
    cancel_backup_title: 'Cancel Backup',
    cancel_backup_message:
      'We highly recommend you to save your Secret Recovery Phrase in order to restore your wallet.',
    cancel_backup_ok: "Yes, I'll take the risk",
    cancel_backup_no: 'No, back up now',
    back: 'Back',
    title: 'Your Secret Recovery Phrase',
    info_text_1: 'Write down these words in the right order.',
    info_text_2: "You'll be asked for them in the next step.",
    cta_text: "I've written it down",
    confirm_password: 'Confirm your password',
    before_continiuing: 'Before continuing we need you to confirm your password',
    confirm: 'CONFIRM',
  },

  account_backup_step_5: {
    error_title: 'Oops!',
    error_message:
      'The order of the words is incorrect. Please make sure you wrote it down correctly and go to the previous screen if it is necessary',
    back: 'Back',
    title: 'Confirm your Secret Recovery Phrase',
    info_text: 'Select each word in the order it was presented to you.',
    cta_text: 'Confirm',
    modal_title: 'Success!',
    modal_text: 'Your Secret Recovery Phrase is right.',
    modal_button: 'Continue',
  },

  account_backup_step_6: {
    title: 'Well done!',
    info_text: 'Lumacor cannot recover your Secret Recovery Phrase if you lose it',
    tip_1: 'Keep your phrase in more than one place',
    tip_2: 'Never share your phrase with anyone',
    tip_3: 'Beware of phishing: Lumacor will never ask for your Secret Recovery Phrase',
    disclaimer: 'If you need to back up your Secret Recovery Phrase again, you can find it in',
    disclaimer_bold: 'Settings > Security & Privacy',
    cta_text: 'Done',
    modal_title: 'Wallet secured',
    modal_text: 'You can now use all features of your wallet.',
    modal_button: 'OK',
    copy_seed_phrase: 'Copy Secret Recovery Phrase',
  },

  manual_backup: {
    progressOne: 'Create Password',
    progressTwo: 'Secure wallet',
    progressThree: 'Confirm Secret Recovery Phrase',
  },

  manual_backup_step_1: {
    action: 'Write down your Secret Recovery Phrase',
    info: "This is your Secret Recovery Phrase. Write it down on paper and keep it in a safe place. You'll be asked to select these words again, in order, on the next step.",
    continue: 'Continue',
    reveal: 'Tap to reveal your Secret Recovery Phrase',
    watching: 'Make sure no one is watching your screen.',
    view: 'View',
    confirm_password: 'Confirm your password',
    before_continiuing: 'Before continuing we need you to confirm your password',
    confirm: 'CONFIRM',
  },

  manual_backup_step_2: {
    action: 'Confirm Secret Recovery Phrase',
    info: 'Select each word in the order it was presented to you.',
    wrong_order: 'The order isn’t right yet. Tap a word in the list to take it out.',
    complete: 'Complete Backup',
    success: 'Success',
  },

  manual_backup_step_3: {
    congratulations: 'Congratulations',
    success:
      "You've successfully protected your wallet. Remember to keep your Secret Recovery Phrase safe, it's your responsibility!",
    hint: 'Leave yourself a hint?',
    recover:
      'Lumacor cannot recover your wallet should you lose it. You can find your Secret Recovery Phrase in Settings > Security & Privacy.',
    learn: 'Learn more',
    done: 'Done',
    recovery_hint: 'Recovery hint',
    leave_hint:
      'Leave yourself a hint that tells you where you keep your Secret Recovery Phrase. The hint never leaves this device.',
    no_seedphrase: 'Do not use this to write your Secret Recovery Phrase.',
    example: "e.g. Mom's house",
    save: 'Save',
    cancel: 'Cancel',
  },
};
