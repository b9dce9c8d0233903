// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

import "ERC20.sol";
import "Vouchers.sol";

/// Knows which modules each owner lets move tokens through the helpers.
contract ModuleManager is Owned {
    mapping(address => bool) private registered;
    mapping(address => mapping(address => bool)) public isModuleApproved;

    function init(address module) external {
        claim();
        registered[module] = true;
    }

    function setApprovalForModule(address module, bool approved) external {
        require(registered[module], "module is not registered");
        isModuleApproved[msg.sender][module] = approved;
    }
}

/// Owners approve the helper once, and it moves their tokens for the modules that they have approved.
/// The same code stands at the addresses of both helpers: fungible tokens and NFTs have the same `transferFrom`.
contract TransferHelper is Owned {
    ModuleManager private manager;

    function init(ModuleManager manager_) external {
        claim();
        manager = manager_;
    }

    function move(address token, address from, address to, uint256 amountOrId) external {
        require(manager.isModuleApproved(from, msg.sender), "module has not been approved by user");
        Pieces(token).transferFrom(from, to, amountOrId);
    }
}

/// Service NFTs that are offered at a fixed price.
contract Asks is Owned {
    struct Ask {
        Vouchers nft;
        uint256 tokenId;
        uint256 price;
        address currency;
        address seller;
        address recipient;
        uint256 time;
    }

    TransferHelper private erc20Helper;
    TransferHelper private erc721Helper;
    Ask[] private asks;
    /// Counted from 1, so that 0 means no ask.
    mapping(Vouchers => mapping(uint256 => uint256)) private places;

    function init(TransferHelper erc20Helper_, TransferHelper erc721Helper_) external {
        claim();
        (erc20Helper, erc721Helper) = (erc20Helper_, erc721Helper_);
    }

    /// Takes the place of an earlier ask for the same token.
    function createAsk(Vouchers nft, uint256 tokenId, uint256 price, address currency, address recipient) external {
        require(nft.ownerOf(tokenId) == msg.sender, "createAsk must be token owner");
        require(nft.isApprovedForAll(msg.sender, address(erc721Helper)), "createAsk must approve the transfer helper");
        require(nft.IsActive(tokenId), "token is locked or used");
        require(price > 0 && recipient != address(0), "createAsk needs a price and a recipient");
        if (places[nft][tokenId] > 0) remove(nft, tokenId);
        asks.push(Ask(nft, tokenId, price, currency, msg.sender, recipient, block.timestamp));
        places[nft][tokenId] = asks.length;
    }

    function cancelAsk(Vouchers nft, uint256 tokenId) external {
        require(places[nft][tokenId] > 0, "cancelAsk ask doesn't exist");
        require(nft.ownerOf(tokenId) == msg.sender, "cancelAsk must be token owner");
        remove(nft, tokenId);
    }

    function fillAsk(Vouchers nft, uint256 tokenId, address currency, uint256 price) external {
        require(places[nft][tokenId] > 0, "fillAsk must be active ask");
        Ask memory ask = remove(nft, tokenId);
        require(currency == ask.currency && price == ask.price, "fillAsk must match the ask's currency and price");
        erc20Helper.move(currency, msg.sender, ask.recipient, price);
        erc721Helper.move(address(nft), ask.seller, msg.sender, tokenId);
    }

    /// For the back end's order book. It includes asks whose token has been locked or given away since.
    function allAsks() external view returns (Ask[] memory) {
        return asks;
    }

    function remove(Vouchers nft, uint256 tokenId) private returns (Ask memory ask) {
        uint256 place = places[nft][tokenId];
        ask = asks[place - 1];
        Ask memory last = asks[asks.length - 1];
        asks[place - 1] = last;
        places[last.nft][last.tokenId] = place;
        asks.pop();
        delete places[nft][tokenId];
    }
}
