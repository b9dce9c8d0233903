export { enCatalogue as jaCatalogue } from '../en';
