import { supportContact } from '../addresses';

export const generalTexts = {
  tabbar: {
    market: 'サービス',
    shequ: 'コミュニティ',
    wode: 'マイページ',
    Home: 'ホーム',
    Wallet: 'ウォレット',
    Swap: 'スワップ',
    Explorer: 'エクスプローラー',
    Nfts: 'NFT',
    Transactions: '取引',
    Mint: 'ミント',
    GameFi: 'GameFi',
    Dapp: 'dApp',
    Settings: '設定',
    zhiliao: '治療',
  },

  Lumacor: { tip: { click_frequently: '操作が早すぎます', warning: 'ご注意' } },

  lang0801: {
    shouhou_title: 'カスタマーサポート',
    shouhou_content: supportContact,
    node_settings: 'ノード設定',
    node_recommand: 'おすすめのノード（タップで再テスト）',
    invitation_link: '招待リンク',
    download: 'ダウンロード',
    share: '共有',
  },

  navigation: { back: '戻る', close: '閉じる', cancel: 'キャンセル', ok: 'OK', info: '情報' },

  action_view: { cancel: 'キャンセル', confirm: '確認' },

  date: {
    connector: '日',
    months: {
      0: '1月',
      1: '2月',
      2: '3月',
      3: '4月',
      4: '5月',
      5: '6月',
      6: '7月',
      7: '8月',
      8: '9月',
      9: '10月',
      10: '11月',
      11: '12月',
    },
  },

  unit: {
    eth: 'ETH',
    divisor: '/',
    token_id: '#',
    point: '。',
    week: '週間',
    day: '日',
    hour: '時間',
    minute: '分',
    second: '秒',
    empty_data: '0x',
    sai: 'SAI',
    dai: 'DAI',
    negative: '-',
    colon: ':',
  },

  select: { cancel: 'キャンセル', done: '完了' },

  networks: {
    title: 'ネットワーク',
    other_networks: 'その他のネットワーク',
    close: '閉じる',
    status_ok: 'すべて正常に動いています',
    status_not_ok: 'ネットワークに問題が起きています',
  },

  qr_scanner: {
    allow_camera_dialog_title: 'カメラへのアクセスを許可',
    allow_camera_dialog_message: 'QRコードを読み取るにはカメラの許可が必要です',
    scanning: '読み取り中…',
    ok: 'OK',
    cancel: 'キャンセル',
    error: 'エラー',
    attempting_to_scan_with_wallet_locked: 'QRコードを使うには、先にウォレットのロックを解除してください。',
    attempting_sync_from_wallet_error:
      'このコードは、ブラウザ拡張機能のアカウントを新しい端末に移すためのものです。使うには、先にこの端末のウォレットを削除する必要があります。',
    not_allowed_error_title: 'カメラを許可してください',
    not_allowed_error_desc:
      'アカウントやコントラクトのアドレスのQRコードを読み取るには、カメラの許可が必要です',
    invalid_qr_code_title: '無効なQRコード',
    invalid_qr_code_message: 'このQRコードは使えません。',
  },

  webview_error: {
    title: '問題が発生しました',
    message: 'ページを読み込めませんでした。',
    reason: '理由',
    return_home: 'ホームページに戻る',
  },

  offline_mode: {
    title: 'オフラインです',
    text: 'ブロックチェーンに接続できません。',
    try_again: 'もう一度試す',
    learn_more: '詳しく見る',
  },

  media_player: { loading: '読み込み中…', not_found: 'メディアが見つかりません' },

  download_files: {
    error: '添付ファイルをダウンロードできませんでした。',
    unknownError: '不明なエラーが発生しました',
    message: 'ファイルを保存できませんでした。もう一度お試しください。',
  },

  error_screen: {
    title: 'エラーが発生しました',
    subtitle: '情報を表示できません。ウォレットと資産は無事ですので、ご安心ください。',
    try_again_button: 'もう一度試す',
    submit_ticket_1: '修正のため、この問題をお知らせください：',
    submit_ticket_2: 'この画面のスクリーンショットを撮ります。',
    submit_ticket_3: 'ここをタップ',
    submit_ticket_4: 'すると、エラーメッセージをコピーします。',
    submit_ticket_5: '報告は',
    submit_ticket_6: 'こちら。',
    submit_ticket_7: 'エラーメッセージとスクリーンショットを添えてください。',
    save_seedphrase_1: 'このエラーが続く場合は、',
    save_seedphrase_2: 'リカバリーフレーズを保存',
    save_seedphrase_3:
      'してから、アプリを再インストールしてください。注意：リカバリーフレーズがないと、ウォレットは復元できません。',
    copied_clipboard: 'クリップボードにコピーしました',
    ok: 'OK',
  },

  whats_new: {
    title: '新しくなったこと',
    feature_security_settings_title: 'セキュリティ設定が便利になりました',
    feature_security_settings_text:
      '「設定 > セキュリティとプライバシー」で、Lumacorのパスワードの変更と、リカバリーフレーズのバックアップ方法の確認ができるようになりました。',
    feature_security_settings_button: '設定で見る',
  },

  review_prompt: {
    high_fees: '手数料が高いのはなぜ？',
    missing_tokens: 'トークンが見当たりません',
    swap_issues: 'スワップできません',
    mobile_sentiment: 'Lumacorの使い心地はいかがですか？',
    sentiment_good_face: '😀',
    sentiment_bad_face: '🙁',
    sentiment_good: 'とても良い！',
    sentiment_bad: 'いまひとつ',
    help_title: 'お困りですか？',
    help_description_1: 'お手伝いします。下のよくある質問をご覧いただくか、',
    help_description_2: 'サポートに連絡',
    help_description_3: 'してください。',
  },

  notifications: {
    pending_title: '取引を送信しました',
    pending_deposit_title: '入金中です',
    pending_withdrawal_title: '出金中です',
    cancelled_title: '取引をキャンセルしました',
    success_title: '取引 #{{nonce}} が完了しました',
    speedup_title: '取引 #{{nonce}} をスピードアップ中',
    success_deposit_title: '入金が完了しました',
    success_withdrawal_title: '出金が完了しました',
    error_title: '問題が発生しました',
    received_title: '{{amount}} {{assetType}}を受け取りました',
    received_payment_title: '即時の支払いを受け取りました',
    pending_message: '承認を待っています',
    pending_deposit_message: '入金の完了を待っています',
    pending_withdrawal_message: '出金の完了を待っています',
    error_message: 'タップして取引を見る',
    success_message: 'タップして取引を見る',
    speedup_message: '取引のスピードアップを試みています',
    success_deposit_message: '資産を使えるようになりました',
    success_withdrawal_message: '資産をウォレットに移しました',
    cancelled_message: 'タップして取引を見る',
    received_message: 'タップして取引を見る',
    received_payment_message: '{{amount}} DAIを受け取りました',
    wc_connected_title: '{{title}}に接続しました',
    wc_signed_title: '署名しました',
    wc_sent_tx_title: '取引を送信しました',
    wc_connected_rejected_title: '接続のリクエストを拒否しました',
    wc_signed_rejected_title: '署名のリクエストを拒否しました',
    wc_sent_tx_rejected_title: '取引のリクエストを拒否しました',
    wc_description: 'アプリケーションを確認してください',
    prompt_title: 'プッシュ通知をオンにする',
    prompt_desc: '通知をオンにすると、ETHを受け取ったときや取引が承認されたときにお知らせします。',
    prompt_ok: 'はい',
    prompt_cancel: 'いいえ、結構です',
  },
};
