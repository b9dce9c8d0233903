import { AddressFact, Fact } from 'app/components/shop/Facts';
import { strings } from 'app/i18n/strings';

interface NftFactsProps {
  serial?: string;
  /** The label of whoever has it, and that address. */
  party: [label: string, address?: string];
  contract?: string;
}

/** What identifies a service NFT on the chain. */
export const NftFacts = ({ serial = '--', party: [label, address], contract }: NftFactsProps) => (
  <>
    <Fact label={strings('borvik.nftid')} value={serial} testID="nft-serial" />
    <Fact label={strings('borvik.chaininfo')} value="BSC" />
    <Fact label={strings('borvik.asset_ag')} value="ERC721" />
    <AddressFact label={label} value={address} />
    <AddressFact label={strings('borvik.nftaddress')} value={contract} />
  </>
);
