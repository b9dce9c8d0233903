import { useRemote } from 'app/service/remote/useRemote';
import { ServiceApi } from 'app/service/ServiceApi';

/** A product of an institution, read afresh from the back end. */
export const useProduct = (id: string | number) =>
  useRemote(['product', id], async () => (await ServiceApi.getProductDel(id)).data);
