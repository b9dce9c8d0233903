/** What the samples take from the local world: plain data, since it is also handed into the Android bundle. */
export interface SampleWorld {
  url: string;
  phrase: string;
  /** Tokens and accounts of the chain that the app starts on. The first account is the wallet's own. */
  tokens: object[];
  addresses: string[];
}

/** By screen, the parameters with which the tests open it. A screen that needs none has no row. */
export function sampleParams(world: SampleWorld): Record<string, object> {
  const { tokens, addresses } = world;
  const [from, to] = addresses;
  const collectible = { address: to, tokenId: '0', name: '', description: '', standard: 'ERC721' };
  return {
    Asset: tokens[0],
    Send: {
      txMeta: { target_address: to, action: 'send-eth', parameters: { value: '1' }, source: 'a link' },
    },
    PaymentRequestSuccess: { link: world.url, qrLink: `ethereum:${to}`, amount: '1', symbol: 'BNB' },
    Reserve: { nft: { nftId: '1', status: 0, stageText: 1 } },
    SellNft: { selectedNFT: { nftId: '1', owner: from }, nftaddress: to },
    NftSellDetail: { selectedNFT: { stage: 1 } },
    detail: { doctor: { headerImg: 1, nickName: 'Dr. Mori', details: 'Cell therapy' } },
    InstitutAuth: { selectedValue: 'hospital' },
    PublishGood: { item: { productId: 1 } },
    processdetail: { topItem: {}, item: { stage: 1, content: [{}], process: { days: [{}] } } },
    buyThings: { topItem: {}, item: { stage: 1 } },
    MechanismD: { item: { institutionEntity: { id: 1 } } },
    MechanismDetail: { item: { productId: 1 } },
    buyPackage: { item: { product: { productId: 1 } }, buyType: 0 },
    ArticleDetail: { item: { postId: 34, images: [`${world.url}/backend/apps/static/community/heron.mp4`] } },
    PersonDetail: { item: { authorId: 1 } },
    Collectible: { address: to, name: 'Herons' },
    SimpleWebview: { url: `${world.url}/pages/docs`, title: 'Docs' },
    GetQuotes: { amount: 100 },
    Checkout: { provider: { id: 'seller', name: 'Seller' }, buyURL: `${world.url}/pages/checkout` },
    OrderDetails: { orderId: 'none' },
    AddBookmark: { title: 'Docs', url: world.url, onAddBookmark() {} },
    BrowserUrlModal: { url: world.url, onUrlInputSubmit() {} },
    MyNFTList: { nftItem: { address: to, name: 'Herons', avatar: false, items: [collectible] } },
    NftDetail: { item: collectible },
    CollectiblesDetails: { collectible },
    ManualBackupStep2: { words: world.phrase.split(' ') },
  };
}
