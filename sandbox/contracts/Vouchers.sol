// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

import "ERC721.sol";
import "Owned.sol";

/// Pieces that each stand for one treatment. The holder locks one for an order, and it cannot change hands meanwhile.
abstract contract Vouchers is Pieces, Owned {
    enum Status {
        Free,
        Reserved,
        Used
    }

    /// The order that a piece is locked for.
    mapping(uint256 => uint256) public orders;
    mapping(uint256 => Status) private statuses;
    mapping(uint256 => uint256) private stages;
    string internal baseURI;

    event Lock(address user, uint256 tokenId, uint256 orderId);
    event Unlock(address user, uint256 tokenId, uint256 orderId);
    event Use(address user, uint256 tokenId, uint256 orderId);

    modifier onlyHolder(uint256 tokenId) {
        require(ownerOf(tokenId) == msg.sender, "caller is not the token's owner");
        _;
    }

    function issue(address receiver, uint256 stage) internal returns (uint256 tokenId) {
        tokenId = totalSupply() + 1;
        stages[tokenId] = stage;
        create(receiver, tokenId);
    }

    function getDetailByTokenId(uint256 tokenId) external view returns (address, uint256, uint256) {
        return (ownerOf(tokenId), uint256(statuses[tokenId]), stages[tokenId]);
    }

    function IsActive(uint256 tokenId) public view returns (bool) {
        ownerOf(tokenId);
        return statuses[tokenId] == Status.Free;
    }

    /// All pieces of a stage look alike.
    function tokenURI(uint256 tokenId) external view returns (string memory) {
        ownerOf(tokenId);
        bytes memory digits;
        for (uint256 rest = stages[tokenId]; rest > 0; rest /= 10) digits = abi.encodePacked(uint8(48 + (rest % 10)), digits);
        return string(abi.encodePacked(baseURI, digits));
    }

    function lock(uint256 tokenId, uint256 orderId) external onlyHolder(tokenId) {
        require(IsActive(tokenId), "token is locked or used");
        statuses[tokenId] = Status.Reserved;
        orders[tokenId] = orderId;
        emit Lock(msg.sender, tokenId, orderId);
    }

    function unlock(uint256 tokenId) external onlyHolder(tokenId) {
        require(statuses[tokenId] == Status.Reserved, "token is not locked");
        emit Unlock(msg.sender, tokenId, orders[tokenId]);
        statuses[tokenId] = Status.Free;
        delete orders[tokenId];
    }

    /// The treatment has taken place.
    function use(uint256 tokenId) external {
        require(msg.sender == ownerOf(tokenId) || msg.sender == owner, "caller may not use the token");
        require(statuses[tokenId] == Status.Reserved, "token is not locked");
        statuses[tokenId] = Status.Used;
        emit Use(msg.sender, tokenId, orders[tokenId]);
    }

    function transferFrom(address from, address to, uint256 tokenId) public override {
        require(IsActive(tokenId), "token is locked or used");
        super.transferFrom(from, to, tokenId);
    }
}
