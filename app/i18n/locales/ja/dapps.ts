import { documentationUrl } from '../addresses';

export const dappsTexts = {
  accountApproval: {
    action: 'このサイトに接続しますか？',
    connect: '接続',
    cancel: 'キャンセル',
    warning:
      '「接続」をタップすると、このdAppにあなたの公開アドレスが表示されます。フィッシング詐欺からデータを守るための大切な確認です。',
    title: '接続のリクエスト',
    walletconnect_title: 'WALLETCONNECTのリクエスト',
    permission: '表示の許可：',
    address: '公開アドレス',
    sign_messages: 'メッセージへの署名',
    on_your_behalf: '（あなたの代わりに）',
  },

  approval: {
    title: '取引の確認',
    page_left: 'このリクエストを送ったページはすでに閉じられています。心当たりがない場合は拒否してください。',
    may_revert: 'この取引は失敗する見込みです。失敗した場合もガス代はかかります。',
    reject_all: 'すべてのリクエストを拒否',
    unknown_decimals: 'このトークンの小数桁数を取得できなかったため、数量は最小単位で表示されます。',
    several_calls: 'この取引は、以下の資産をアカウントから動かすか、他の人が動かせるようにします。',
    all_nfts: 'すべてのNFT',
    all_nfts_warning:
      '承認先は、このコレクションでお持ちのすべてのNFTを、今後手に入れるものも含めて動かせるようになります。完全に信頼できる相手だけを承認してください。',
    all_nfts_taken_back: 'このコレクションのNFTを動かす承認を取り消します。',
    one_nft: '承認先は、このNFTを動かせるようになります。信頼できる相手だけを承認してください。',
  },

  approve: { title: '承認', deeplink: 'ディープリンク', qr_code: 'QRコード' },

  spend_limit_edition: {
    spender: '承認先',
    unlimited: '無制限',
    invalid_limit: 'この数量は設定できません。小数点以下{{decimals}}桁までの数値を入力してください。',
    title: '許可を編集',
    spend_limit: '使用上限の許可',
    allow: '承認先の',
    allow_explanation: 'は、次の金額まで引き出して使えるようになります：',
    proposed: '提案された承認の上限',
    requested_by: '使用上限を求めている相手：',
    custom_spend_limit: '使用上限を自分で決める',
    max_spend_limit: '使用上限を入力',
    cancel: 'キャンセル',
    approve: '承認',
    allow_to_access: 'あなたの{{tokenSymbol}}の使用を許可しますか？',
    allow_to_address_access: 'このアドレスに{{tokenSymbol}}の使用を許可しますか？',
    you_trust_this_site:
      'このサイトは、上限までトークンを動かせるようになります。信頼できるサイトだけを承認してください。',
    you_trust_this_address:
      'このアドレスは、上限までトークンを動かせるようになります。信頼できるアドレスだけを承認してください。',
    edit_permission: '許可を編集',
    view_details: '詳細を見る',
    view_data: 'データを見る',
    transaction_details: '取引の詳細',
    site_url: 'サイトのURL',
    allowance: '承認する金額',
    contract_address: 'コントラクトアドレス',
    function: '関数',
    must_be_at_least: '{{allowance}}以上にしてください',
    save: '保存',
    minimum: '1.00 {{tokenSymbol}}以上',
    edit: '編集',
    transaction_fee_explanation: 'この許可にはガス代がかかります。',
    permission_request: '許可のリクエスト',
    details_explanation: '{{host}}は、このアカウントからこの上限額まで使えます。',
    amount: '金額：',
    to: '送り先：',
    contract: 'コントラクト（{{address}}）',
    contract_name: 'コントラクト名：',
    contract_allowance: '使用上限：',
    data: 'データ',
    function_approve: '関数：承認',
    close: '閉じる',
    all_set: '設定しました',
    all_set_desc: 'このサイトへの許可を設定しました。',
  },

  signature_request: {
    cancel: 'キャンセル',
    sign: '署名',
    signing: 'このメッセージに署名しますか？',
    balance_title: '残高：',
    message: 'メッセージ',
    message_from: 'メッセージの送信元：',
    learn_more: '詳しく見る',
    read_more: '続きを読む',
    permit_warning:
      'この署名だけで、以下の資産があなたのアカウントから引き出せるようになり、再度の確認はありません。信頼できる相手にだけ署名してください。',
    eth_sign_warning:
      'このメッセージへの署名は危険な場合があります。相手があなたのアカウントを自由に操作できるようになり、すべての資産を奪われるおそれがあります。',
    title: '署名のリクエスト',
    sign_requested: '署名が求められています',
    account_title: 'アカウント：',
  },

  watch_asset_request: {
    title: '提案されたトークンの追加',
    cancel: 'キャンセル',
    add: 'トークンを追加',
    message: 'このトークンを追加しますか？',
    token: 'トークン',
    balance: '残高',
  },

  walletconnect_sessions: {
    no_answer: 'dAppから応答がありません。新しいリンクを取得して、もう一度お試しください。',
    already_connected:
      'このセッションはすでに接続されています。新しく始める前に、現在のセッションを終了してください。',
    newer_version:
      'このリンクにはWalletConnectのバージョン2が必要です。Lumacorはバージョン1のみに対応しています。',
    no_active_sessions: '接続中のセッションはありません',
    end_session_title: 'セッションを終了',
    end: '終了',
    cancel: 'キャンセル',
    session_ended_title: 'セッションが終了しました',
    session_ended_desc: '選択したセッションを終了しました',
  },

  walletconnect_return_modal: { title: '完了しました', text: 'ブラウザに戻れます' },

  switch_custom_network: {
    title_existing_network: 'ネットワークを切り替えますか？',
    title_new_network: '新しいネットワークを追加しました',
    switch_warning: 'Lumacorで選択中のネットワークを、追加済みの次のネットワークに切り替えます：',
    available: 'をネットワーク一覧で選べるようになりました。',
    cancel: 'キャンセル',
    switch: '切り替える',
  },

  add_custom_network: {
    title: 'このサイトにネットワークの追加を許可しますか？',
    warning: 'このネットワークをLumacorで使えるようにします。',
    warning_subtext_1: 'Lumacorは、カスタムネットワークやその安全性を確認していません。',
    warning_subtext_2: '詳しくはこちら：',
    warning_subtext_3: '詐欺とネットワークの安全上のリスク',
    display_name: '表示名',
    chain_id: 'チェーンID',
    network_url: 'ネットワークURL',
    currency_symbol: '通貨シンボル',
    block_explorer_url: 'ブロックエクスプローラーURL',
    details_title: 'ネットワークの詳細',
    unrecognized_chain: 'このカスタムネットワークは認識されていません',
    invalid_chain: 'このチェーンIDの%{rpcUrl}は、chainid.networkの一覧と一致しません',
    alert_recommend: '次の確認をおすすめします：',
    alert_verify: 'チェーンIDを確認する',
    cancel: 'キャンセル',
    approve: '承認',
  },

  invalid_network: {
    title: 'カスタムネットワーク\n%{network}\nのチェーンIDを入力し直してください。',
    message:
      '悪意のある、または誤ったネットワーク提供者から守るため、すべてのカスタムネットワークでチェーンIDが必須になりました。',
    hint: '主なネットワークのチェーンIDは、こちらで確認できます：',
    edit_network_button: 'ネットワークを編集',
    cancel: 'キャンセル',
  },

  network_information: {
    things_to_keep_in_mind: '知っておきたいこと',
    testnet_network: '{{type}}テストネット',
    first_description: 'このネットワークのネイティブトークンは{{ticker}}です。ガス代の支払いに使われます。',
    second_description:
      '資産を別のネットワークへ直接送ると、永久に失われることがあります。必ずブリッジをお使いください。',
    third_description: 'トークンがウォレットに自動で表示されないことがあります。',
    private_network: 'このネットワークは不明で、ガス代に特別なトークンを使う場合があります。',
    unknown_network: '不明なネットワーク',
    switched_network: 'ネットワークを切り替えました：',
    learn_more: '詳しく見る',
    add_token_manually: '手動で追加する。',
    got_it: 'わかりました',
    learn_more_url: documentationUrl,
    enable_token_detection: 'トークンの自動検出をオンにする',
    token_detection_mainnet_title:
      'トークンの検出がオンなので、多くのトークンがウォレットに自動で表示されます。',
    token_detection_mainnet_link: '手動で追加することもできます。',
    or: 'または',
    add_token: 'トークンを追加',
    error_title: '問題が発生しました。',
    error_message: 'ネットワークの情報を読み込めませんでした。時間をおいてもう一度お試しください。',
    private_network_third_description: 'このネットワークには、失ってもよい分だけを送ってください。',
  },

  deeplink: { invalid: '無効なディープリンク', not_supported: 'このリンクには対応していません' },
};
