export const backupTexts = {
  secure_your_wallet: {
    title: 'ウォレットを守りましょう',
    step_1: 'ステップ1：',
    step_1_description: 'パスワードを作成する',
    step_2: 'ステップ2：',
    step_2_description: 'リカバリーフレーズを保存する',
    info_text_1: '少しだけ時間をとって、ウォレットを守りましょう。',
    info_text_2: 'たった2つのステップです：',
    cta_text: 'はじめる',
    creating_password: 'パスワードを作成中…',
  },

  protect_your_wallet_modal: {
    title: 'ウォレットを守りましょう',
    body_for_password: 'パスワードを設定し、リカバリーフレーズを保存して、ウォレットを守りましょう（必須）。',
    body_for_seedphrase:
      'ウォレットに資産が入りました。パスワードを設定し、リカバリーフレーズを保存して、ウォレットを守りましょう（必須）。',
    button: 'ウォレットを保護',
  },

  protect_wallet_modal: {
    title: 'ウォレットを守りましょう',
    top_button: 'ウォレットを保護',
    bottom_button: 'あとで知らせる',
    text: '大切な資産を失わないように、信頼できる場所にリカバリーフレーズを保存して、ウォレットを守りましょう。',
    text_bold:
      'アプリに入れなくなったときや端末を替えたときに、ウォレットを復元できるのはこのフレーズだけです。',
    action: '詳しく見る',
  },

  backup_alert: {
    title: 'ウォレットを守りましょう',
    left_button: 'あとで知らせる',
    right_button: 'ウォレットを保護',
  },

  account_backup_step_1: {
    title: 'ウォレットを守りましょう',
    info_text_1_1: '大切な資産を失わないように、',
    info_text_1_2: 'リカバリーフレーズ',
    info_text_1_3: 'を信頼できる場所に保存して、ウォレットを守りましょう。',
    info_text_1_4:
      'アプリに入れなくなったときや端末を替えたときに、ウォレットを復元できるのはこのフレーズだけです。',
    skip_button_cancel: '今すぐ保護',
    skip_button_confirm: 'スキップ',
    skip_title: '保護をスキップしますか？',
    skip_check:
      'リカバリーフレーズをバックアップするまでは、すべての資産を失うおそれがあることを理解しました。',
    what_is_seedphrase_title: 'リカバリーフレーズとは？',
    what_is_seedphrase_text_1:
      'リカバリーフレーズは、資産を含むウォレットのすべての情報が入った単語の組み合わせです。ウォレット全体を開ける秘密の合言葉のようなものです。',
    what_is_seedphrase_text_2:
      'リカバリーフレーズは、人に知られないよう安全に保管してください。誰かに知られると、アカウントを乗っ取られてしまいます。',
    what_is_seedphrase_text_3:
      'あなただけが見られる場所に保管してください。なくすと、Lumacorでも復元できません。',
    remind_me_later: 'あとで知らせる',
    remind_me_later_subtext: '（おすすめしません）',
    cta_text: 'はじめる',
    cta_subText: '強くおすすめします',
  },

  account_backup_step_1B: {
    title: 'ウォレットを守りましょう',
    subtitle_1: 'ウォレットを守る',
    subtitle_2: 'リカバリーフレーズ',
    cta_text: 'はじめる',
    learn_more: '詳しく見る',
    why_important: 'なぜ大切なの？',
    manual_title: '手書き',
    manual_subtitle: 'リカバリーフレーズを紙に書き、安全な場所に保管してください。',
    manual_security: '安全性：とても高い',
    risks_title: '考えられるリスク：',
    risks_1: 'なくしてしまう',
    risks_2: '置き場所を忘れてしまう',
    risks_3: '誰かに見つけられてしまう',
    other_options: 'ほかの方法：紙でなくてもかまいません',
    tips_title: 'ヒント：',
    tips_1: '銀行の貸金庫に預ける',
    tips_2: '金庫に入れる',
    tips_3: '秘密の場所に分けて保管する',
    why_secure_title: 'ウォレットを守りましょう',
    why_secure_1:
      '大切な資産を失わないように、信頼できる場所にリカバリーフレーズを保存して、ウォレットを守りましょう。',
    why_secure_2:
      'アプリに入れなくなったときや端末を替えたときに、ウォレットを復元できるのはこのフレーズだけです。',
  },

  account_backup_step_2: {
    cancel_backup_title: 'バックアップの中止',
    cancel_backup_message: 'ウォレットを復元できるように、リカバリーフレーズの保存を強くおすすめします。',
    cancel_backup_ok: 'はい、リスクを承知で中止します',
    cancel_backup_no: 'いいえ、今バックアップします',
    title: '重要',
    info: 'ウォレットを復元できるのは、リカバリーフレーズだけです。',
    info_2_1: '書きとめて、',
    info_2_2: '安全に保管',
    info_2_3: 'し、誰にも教えないでください。',
    cta_text: '続ける',
  },

  account_backup_step_3: {
    cancel_backup_title: 'バックアップの中止',
    cancel_backup_message: 'ウォレットを復元できるように、リカバリーフレーズの保存を強くおすすめします。',
    cancel_backup_ok: 'はい、リスクを承知で中止します',
    cancel_backup_no: 'いいえ、今バックアップします',
    title: 'フレーズを書く準備をしましょう',
    info_text: '紙とペンを用意し、誰にも画面を見られていないことを確かめてください。',
    cta_text: '準備ができました',
  },

  account_backup_step_4: {
    cancel_backup_title: 'バックアップの中止',
    cancel_backup_message: 'ウォレットを復元できるように、リカバリーフレーズの保存を強くおすすめします。',
    cancel_backup_ok: 'はい、リスクを承知で中止します',
    cancel_backup_no: 'いいえ、今バックアップします',
    back: '戻る',
    title: 'あなたのリカバリーフレーズ',
    info_text_1: '次の単語を正しい順番で書いてください。',
    info_text_2: '次のステップで入力します。',
    cta_text: '書きました',
    confirm_password: 'パスワードの確認',
    before_continiuing: '続ける前に、パスワードを確認させてください',
    confirm: '確定',
  },

  account_backup_step_5: {
    error_title: 'エラー',
    error_message: '単語の順番が違います。正しく書きとめたか確かめ、必要なら前の画面に戻ってください',
    back: '戻る',
    title: 'リカバリーフレーズの確認',
    info_text: '単語を、表示された順番どおりに選んでください。',
    cta_text: '確定',
    modal_title: 'できました！',
    modal_text: 'リカバリーフレーズが一致しました。',
    modal_button: '続ける',
  },

  account_backup_step_6: {
    title: 'よくできました！',
    info_text: 'リカバリーフレーズをなくすと、Lumacorでも復元できません',
    tip_1: 'フレーズを複数の場所に保管しましょう',
    tip_2: 'フレーズを誰にも教えないでください',
    tip_3: 'フィッシング詐欺にご注意ください。Lumacorがリカバリーフレーズをお尋ねすることはありません',
    disclaimer: 'リカバリーフレーズをもう一度バックアップするときは、こちらをご覧ください：',
    disclaimer_bold: '設定 > セキュリティとプライバシー',
    cta_text: '完了',
    modal_title: 'ウォレットを保護しました',
    modal_text: 'ウォレットのすべての機能を使えます。',
    modal_button: 'OK',
    copy_seed_phrase: 'リカバリーフレーズをコピー',
  },

  manual_backup: {
    progressOne: 'パスワードの作成',
    progressTwo: 'ウォレットの保護',
    progressThree: 'リカバリーフレーズの確認',
  },

  manual_backup_step_1: {
    action: 'リカバリーフレーズを書きとめる',
    info: 'これがあなたのリカバリーフレーズです。紙に書いて、安全な場所に保管してください。次のステップで、この単語を順番どおりに選びます。',
    continue: '続ける',
    reveal: 'タップしてリカバリーフレーズを表示',
    watching: '誰にも画面を見られていないことを確かめてください。',
    view: '表示',
    confirm_password: 'パスワードの確認',
    before_continiuing: '続けるにはパスワードを入力してください',
    confirm: '確定',
  },

  manual_backup_step_2: {
    action: 'リカバリーフレーズの確認',
    info: '単語を、表示された順番どおりに選んでください。',
    wrong_order: '順番が違います。入れた単語をタップすると、外して直せます。',
    complete: 'バックアップを完了',
    success: '完了',
  },

  manual_backup_step_3: {
    congratulations: 'おめでとうございます',
    success:
      'ウォレットを保護できました。リカバリーフレーズを守れるのはあなただけです。大切に保管してください。',
    hint: 'ヒントを残しますか？',
    recover:
      'ウォレットをなくすと、Lumacorでは復元できません。リカバリーフレーズは「設定 > セキュリティとプライバシー」で確認できます。',
    learn: '詳しく見る',
    done: '完了',
    recovery_hint: '復元のヒント',
    leave_hint:
      'リカバリーフレーズの保管場所を思い出せるヒントを残しましょう。ヒントがこの端末の外に出ることはありません。',
    no_seedphrase: 'ここにリカバリーフレーズを書かないでください。',
    example: '例：実家',
    save: '保存',
    cancel: 'キャンセル',
  },
};
