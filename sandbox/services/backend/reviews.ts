import { isAddress, parseEther } from 'viem';
import { contractAt } from '../../contracts/deploy';
import { PLEDGE } from '../../market/openMarket';
import { everywhere, inFields } from '../../market/Texts';
import type { Service, ServiceRequest } from '../../Service';
import type { World, WorldChain } from '../../World';
import { dollars } from '../prices';
import type { Account, Accounts } from './accounts';
import type { Catalogue, Institution, Product } from './Catalogue';
import { declined, succeeded } from './envelopes';

const [REFUSED, APPROVED, UNDER_REVIEW, RELEASED] = [0, 1, 2, 3];

/** An application or a product, and how far it has come. */
interface Review {
  userId: number;
  status: number;
  createTime: string;
  institution?: Institution & { institutionFullName: string };
  product?: Product;
}

const field = inFields('En', 'Ja', 'Kr');
const SIGN_IN = 'Please log in first';

function noticeOf({ status, createTime, institution, product }: Review) {
  return {
    status,
    createTime,
    insId: institution?.id,
    productId: product?.productId,
    productLogo: institution?.logo ?? product?.productLogo,
    productName: institution?.institutionName ?? product?.productName,
    failReason:
      status === REFUSED ? 'The documents cannot be read. Please send clearer pictures.' : undefined,
    publishInventory: product?.inventory,
  };
}

/**
 * The way of an institution and its products into the shop. The reviewer of this world decides as soon as the applicant
 * has seen "under review" once, and refuses only what has the word "refuse" in its name.
 */
export function reviewRoutes(
  world: World,
  chain: WorldChain,
  accounts: Accounts,
  catalogue: Catalogue,
): Service['routes'] {
  const market = chain.market!;
  const reviews: Review[] = [];
  const newId = () => 101 + reviews.length;
  const open = ({ userId }: Account, subject: Pick<Review, 'institution' | 'product'>) =>
    reviews.unshift({ userId, status: UNDER_REVIEW, createTime: new Date().toISOString(), ...subject });

  const applications = () => reviews.filter(({ institution, status }) => institution && status !== REFUSED);
  const applicationOf = (request: ServiceRequest) =>
    applications().find(({ userId }) => userId === accounts.caller(request)?.userId);
  function merchantOf(request: ServiceRequest) {
    const application = applicationOf(request);
    return application?.status === APPROVED ? application.institution : undefined;
  }

  async function decide(review: Review) {
    review.status = /refuse/i.test(String(noticeOf(review).productName)) ? REFUSED : APPROVED;
    const { institution, status } = review;
    if (!institution || status === REFUSED) return;
    catalogue.institutions.push(institution);
    await market.lmr.write('mint', institution.insWalletAddress, PLEDGE);
    world.onHint?.(
      `${institution.institutionName} is approved, and its wallet is given the LMR for the pledge. No button leads to ` +
        "the product form; in the browser's console: lumacor.open('BorvikStack', { screen: 'Productlaunch' })",
    );
  }

  /** No page of the app makes a stage, so the world does it in the name of the factory, which owns the collection. */
  async function addStage(address: `0x${string}`, product: Product) {
    const collection = contractAt(chain, 'Collection', address, market.factory.address);
    const price = parseEther((product.productPrice / dollars.lmr).toFixed(6));
    await collection.write('addStage', product.productName, price);
    product.stage = Number(await collection.read('stageCount'));
    await collection.write('addStock', product.stage, product.inventory);
  }

  return {
    'POST /institution/add': request => {
      const account = accounts.caller(request);
      const { logo, institutionName, introduction, institutionFullName, insWalletAddress } = request.json();
      if (!account) return declined(SIGN_IN);
      const earlier = applicationOf(request);
      if (earlier)
        return declined('There is an application already', earlier.status === UNDER_REVIEW ? 2 : 3);
      if (applications().some(({ institution }) => institution?.institutionFullName === institutionFullName))
        return declined('The name is taken', 1);
      if (!isAddress(insWalletAddress)) return declined('The wallet address is invalid');
      const institution = {
        id: newId(),
        logo,
        institutionName,
        introduction,
        institutionFullName,
        insWalletAddress,
      };
      open(account, { institution });
      world.onHint?.(
        `${institutionName} has applied. The system messages show the result when opened a second time.`,
      );
      return succeeded();
    },

    'GET /institution/getInsId/': async request => {
      const institution = merchantOf(request);
      return succeeded(institution && (await catalogue.institutionEntity(institution)));
    },

    'POST /product/publish': request => {
      const institution = merchantOf(request);
      if (!institution) return declined('Only a certified institution submits products');
      const form = request.json();
      const productPrice = Number(form.productPrice);
      if (!(productPrice > 0 && productPrice < 1e9)) return declined('The price is invalid');
      const product = {
        ...form,
        // Nobody translates here, so every language shows what was typed.
        ...field('productName', everywhere(form.productName)),
        ...field('productIntroduction', everywhere(form.productIntroduction)),
        ...{ productId: newId(), institutionId: institution.id, productPrice, inventory: 0 },
      };
      catalogue.drafts.push(product);
      open(accounts.caller(request)!, { product });
      return succeeded();
    },

    'GET /product/comfirm/:id/:count': async request => {
      const { id, count } = request.params;
      const institution = merchantOf(request);
      const collection = institution && (await catalogue.institutionEntity(institution)).insCollectionAddr;
      const review = reviews.find(({ product }) => String(product?.productId) === id);
      const product = review?.status === APPROVED && review.product;
      if (!product || product.institutionId !== institution?.id)
        return declined('You have no such approved product');
      if (!/^[1-9]\d{0,6}$/.test(count)) return declined('The quantity is invalid');
      if (!collection || !isAddress(collection)) return declined('The institution has not pledged yet');
      review.status = RELEASED;
      product.inventory = Number(count);
      await addStage(collection, product);
      catalogue.products.push(...catalogue.drafts.splice(catalogue.drafts.indexOf(product), 1));
      return succeeded();
    },

    'GET /notice/getNotice': accounts.dataFor(async ({ userId }) => {
      const own = reviews.filter(review => review.userId === userId);
      const notices = own.map(noticeOf);
      await Promise.all(own.filter(({ status }) => status === UNDER_REVIEW).map(decide));
      return notices;
    }),
  };
}
