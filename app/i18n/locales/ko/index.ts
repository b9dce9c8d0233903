export { enCatalogue as koCatalogue } from '../en';
