import type { Screens } from 'app/navigation/routeTypes';
import type {
  Institution,
  InstitutionProduct,
  PackageGroup,
  ProductEntry,
  ServicePackage,
} from 'app/service/records/catalogue';
import type { ReviewNotice } from 'app/service/records/community';
import type { ProductNft } from 'app/store/slices/cell';
import type { InstitutionKind } from './joining/InstitutionKind';
import type { BuyType } from './purchase/buyType';
import type { Purchase } from './purchase/showPurchase';
import type { DoctorProfile } from './reservation/doctors';
import type { HeldNft, OrderDetails } from './reservation/reserveNft';

declare module 'app/navigation/routeTypes' {
  interface RouteParams {
    detail: { doctor: DoctorProfile };
    yuyue: { doctor?: DoctorProfile } | undefined;
    yuyuesuccess: { serverOrderDetails?: OrderDetails; selectedNFT?: HeldNft } | undefined;
    Reserve: { nft?: ProductNft } | undefined;
    processdetail: { item: ServicePackage; topItem: PackageGroup };
    MechanismD: { item: { institutionEntity?: Institution } };
    MechanismDetail: { item: Pick<InstitutionProduct, 'productId'> | ProductEntry };
    buyThings: { item: ServicePackage; topItem: PackageGroup; buyType?: BuyType };
    buyPackage: { item: ProductEntry; buyType?: BuyType; specs?: string };
    BuyNft: { buyType?: BuyType; STAGE?: string } | undefined;
    Result: Purchase | undefined;
    SellNft: { selectedNFT: ProductNft; nftaddress: string };
    NftSellDetail: { selectedNFT: ServicePackage };
    InstitutAuth: { selectedValue: InstitutionKind };
    PublishGood: { item: ReviewNotice };
  }
}

export const marketplaceScreens = {
  Home: () => import('./home/HomeTab').then(m => m.HomeTab),
  NFTMarket: () => import('./market/ServiceMarketTab').then(m => m.ServiceMarketTab),
  MechanismD: () => import('./catalogue/InstitutionPage').then(m => m.InstitutionPage),
  MechanismDetail: () => import('./catalogue/ProductPage').then(m => m.ProductPage),
  processdetail: () => import('./catalogue/PackageDetailPage').then(m => m.PackageDetailPage),
  AllPackage: () => import('./catalogue/ProductList').then(m => m.ProductList),
  Stacking: () => import('./catalogue/StakingLinks').then(m => m.StakingLinks),
  buyThings: () => import('./purchase/PackageCheckout').then(m => m.PackageCheckout),
  buyPackage: () => import('./purchase/ProductCheckout').then(m => m.ProductCheckout),
  BuyNft: () => import('./purchase/StageCheckout').then(m => m.StageCheckout),
  Result: () => import('./purchase/PurchaseResult').then(m => m.PurchaseResult),
  myAssets: () => import('./assets/AssetsPage').then(m => m.AssetsPage),
  nodeSettings: () => import('./nodes/NodeChoice').then(m => m.NodeChoice),
  KeldaZhiliao: () => import('./reservation/MyService').then(m => m.MyService),
  yuyue: () => import('./reservation/Appointment').then(m => m.Appointment),
  yuyuesuccess: () => import('./reservation/ReservationDone').then(m => m.ReservationDone),
  Reserve: () => import('./reservation/Reserve').then(m => m.Reserve),
  MyOrder: () => import('./orders/MyOrder').then(m => m.MyOrder),
  OrderSystem: () => import('./orders/OrderSystem').then(m => m.OrderSystem),
  SellNft: () => import('./resale/SellNft').then(m => m.SellNft),
  NftSellDetail: () => import('./resale/NftSellDetail').then(m => m.NftSellDetail),
  detail: () => import('./reservation/DoctorPage').then(m => m.DoctorPage),
  shouhouTousu: () => import('./orders/AfterSales').then(m => m.AfterSales),
  RuZhu: () => import('./joining/EntryMenu').then(m => m.EntryMenu),
  Mechanism: () => import('./joining/InstitutionMenu').then(m => m.InstitutionMenu),
  AgencyCert: () => import('./joining/KindChoice').then(m => m.KindChoice),
  InstitutAuth: () => import('./joining/Certification').then(m => m.Certification),
  ZhiYA: () => import('./joining/Pledge').then(m => m.Pledge),
  Productlaunch: () => import('./joining/ProductLaunch').then(m => m.ProductLaunch),
  ViewMessage: () => import('./reviews/SystemMessages').then(m => m.SystemMessages),
  PublishGood: () => import('./reviews/PublishGood').then(m => m.PublishGood),
} satisfies Screens;
