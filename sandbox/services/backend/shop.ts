import { drawScene } from '../../market/drawScene';
import { drawSheet } from '../../market/drawSheet';
import { stock, type StockedInstitution, type StockedProduct } from '../../market/stock';
import { inFields } from '../../market/Texts';
import { drawPng, toPng } from '../../pictures';
import { notFound, png, type Service } from '../../Service';
import type { Catalogue } from './Catalogue';

const field = inFields('En', 'Ja', 'Kr');

const specifications = JSON.stringify([
  { specificationName: 'Language', specificationParams: ['日本語', 'English', '한국어', '中文'] },
]);
const labels = JSON.stringify([
  { en: 'Licensed doctors', ja: '専門医が担当', kr: '전문의 진료', zh: '专科医生主诊' },
  { en: 'Free rescheduling', ja: '予約変更無料', kr: '예약 변경 무료', zh: '免费改期' },
  { en: 'Follow-up included', ja: 'アフターケア付き', kr: '사후 관리 포함', zh: '含后续随访' },
]);

/** The pictures of a product, by the end of their names. */
const productPictures: Record<string, (product: StockedProduct, clinic: StockedInstitution) => string> = {
  main: ({ scene }) => drawScene(scene),
  clinic: (_, { emblem }) => drawScene({ ...emblem, backdrop: 'rings', icon: 'doctor' }),
  facts: ({ name: [title], scene }, clinic) =>
    drawSheet({
      ...scene,
      title,
      subtitle: clinic.name,
      rows: [
        ['First consultation', '45 minutes'],
        ['Written report', 'within 10 days'],
        ['Follow-up', 'after 30 days'],
        ['Interpreter', 'on request'],
      ],
    }),
  certificate: (_, { id, name, emblem }) =>
    drawSheet({
      title: 'Certified partner',
      subtitle: name,
      icon: 'check-decagram',
      hue: emblem.hue,
      rows: [
        ['Certificate', `LMC-2026-00${id}`],
        ['Medical licence', 'verified'],
        ['Premises', 'inspected'],
        ['Review', 'every year'],
      ],
    }),
};

/** Fills the catalogue with what the chain is stocked with. */
export function fillCatalogue({ institutions, products }: Catalogue, url: string): void {
  const pictures = `${url}/backend/apps/static/shop`;
  for (const { id, name, introduction, wallet, products: own } of stock) {
    const logo = `${pictures}/institution/${id}.png`;
    institutions.push({ id, logo, institutionName: name, introduction, insWalletAddress: wallet });
    for (const [index, product] of own.entries()) {
      const picture = (kind: string) => `${pictures}/product/${product.id}/${kind}.png`;
      products.push({
        productId: product.id,
        institutionId: id,
        stage: index + 1,
        productPrice: product.price,
        inventory: product.inventory,
        ...field('productName', product.name),
        ...field('productIntroduction', product.introduction),
        productLogo: picture('main'),
        productIntroductionPic: `${picture('main')},${picture('clinic')}`,
        productSpecification: picture('facts'),
        productQualification: picture('certificate'),
        productSpecifications: specifications,
        personalizeLabel: labels,
      });
    }
  }
}

/** The catalogue as customers see it, and the pictures of its first stock. */
export const shopRoutes = (catalogue: Catalogue): Service['routes'] => ({
  'GET /product/getAllProduct': async ({ query }) => {
    const size = Number(query.get('pageSize') ?? 20);
    const first = Number(query.get('currentPage') ?? 0) * size;
    const page = catalogue.products.slice(first, first + size);
    return { data: await Promise.all(page.map(product => catalogue.entry(product))) };
  },

  'GET /product/getProductById/:id': async ({ params }) => {
    const product = [...catalogue.products, ...catalogue.drafts].find(
      ({ productId }) => String(productId) === params.id,
    );
    return { data: product && (await catalogue.entry(product)) };
  },

  'GET /institution/service': async () => ({
    data: await Promise.all(
      catalogue.institutions.map(async institution => ({
        institutionEntity: await catalogue.institutionEntity(institution),
        products: await catalogue.productsOf(institution.id),
      })),
    ),
  }),

  'GET /institution/getInstitutionById/:id': async ({ params }) => {
    const institution = catalogue.institutions.find(({ id }) => String(id) === params.id);
    return { data: institution && (await catalogue.institutionEntity(institution)) };
  },

  'GET /institution/getProductsById/:id': async ({ params }) => ({
    data: await catalogue.productsOf(Number(params.id)),
  }),

  'GET /apps/static/shop/institution/:file': ({ params }) => {
    const found = stock.find(({ id }) => params.file === `${id}.png`);
    return found
      ? png(drawPng({ name: found.name, ...found.emblem, width: 192, height: 192, round: true }))
      : notFound();
  },

  'GET /apps/static/shop/product/:id/:file': ({ params }) => {
    const draw = productPictures[params.file.replace(/\.png$/, '')];
    for (const clinic of stock) {
      const product = clinic.products.find(({ id }) => String(id) === params.id);
      if (product && draw) return png(toPng(draw(product, clinic)));
    }
    return notFound();
  },
});
