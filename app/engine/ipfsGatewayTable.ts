import { settings } from 'app/buildSettings';
import { AppDefaults } from './AppDefaults';

/** Public gateways come and go, which is why only those that answer are offered. */
const hosts = `ipfs.io gateway.ipfs.io dweb.link w3s.link nftstorage.link gateway.pinata.cloud 4everland.io
  ipfs.filebase.io gateway.lighthouse.storage hardbin.com ipfs.eth.aragon.network ipfs.fleek.co storry.tv
  ipfs.runfission.com ipfs.cyou dlunar.net flk-ipfs.xyz ipfs.algonode.xyz crustwebsites.net gw.crustgw.work
  ipfs.decentralized-content.com nft.filebase.io ipfs.nftstorage.link ipfs.w3s.link ipfs.le7el.com
  ipfs.ecolatam.com ipfs.orbitor.dev apac.orbitor.dev eu.orbitor.dev latam.orbitor.dev dget.top jorropo.net
  konubinix.eu`.split(/\s+/);

const publicGateways = [...hosts.map(host => `https://${host}/ipfs/`), 'https://cdn.cwinfo.net/'];

const others = publicGateways.map((address, index) =>
  settings.localGatewaysUrl ? `${settings.localGatewaysUrl}/${index + 1}/ipfs/` : address,
);

/** The IPFS gateways to choose from, ours first. */
export const ipfsGatewayTable = [...new Set([AppDefaults.IPFS_DEFAULT_GATEWAY_URL, ...others])].map(
  (value, key) => ({ key, value, label: value }),
);
