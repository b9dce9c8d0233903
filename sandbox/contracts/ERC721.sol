// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

interface ERC721Receiver {
    function onERC721Received(address operator, address from, uint256 id, bytes calldata data) external returns (bytes4);
}

/// What every collection of single pieces has: owners, approvals, transfers and lists.
abstract contract Pieces {
    string public name;
    string public symbol;
    uint256[] private ids;
    mapping(uint256 => address) private owners;
    mapping(address => uint256[]) private held;
    mapping(uint256 => address) private approvals;
    mapping(address => mapping(address => bool)) public isApprovedForAll;

    event Transfer(address indexed from, address indexed to, uint256 indexed id);
    event Approval(address indexed owner, address indexed approved, uint256 indexed id);
    event ApprovalForAll(address indexed owner, address indexed operator, bool approved);

    function supportsInterface(bytes4 id) external pure virtual returns (bool) {
        return id == 0x01ffc9a7 || id == 0x80ac58cd || id == 0x5b5e139f || id == 0x780e9d63;
    }

    function create(address to, uint256 id) internal {
        require(owners[id] == address(0), "ERC721: token already minted");
        owners[id] = to;
        held[to].push(id);
        ids.push(id);
        emit Transfer(address(0), to, id);
    }

    function ownerOf(uint256 id) public view returns (address owner) {
        owner = owners[id];
        require(owner != address(0), "ERC721: invalid token ID");
    }

    function balanceOf(address owner) external view returns (uint256) {
        require(owner != address(0), "ERC721: address zero is not a valid owner");
        return held[owner].length;
    }

    function totalSupply() public view returns (uint256) {
        return ids.length;
    }

    function tokenByIndex(uint256 index) external view returns (uint256) {
        return ids[index];
    }

    function tokenOfOwnerByIndex(address owner, uint256 index) external view returns (uint256) {
        require(index < held[owner].length, "ERC721: owner index out of bounds");
        return held[owner][index];
    }

    function approve(address to, uint256 id) external {
        address owner = ownerOf(id);
        require(msg.sender == owner || isApprovedForAll[owner][msg.sender], "ERC721: caller may not approve");
        approvals[id] = to;
        emit Approval(owner, to, id);
    }

    function getApproved(uint256 id) external view returns (address) {
        ownerOf(id);
        return approvals[id];
    }

    function setApprovalForAll(address operator, bool approved) external {
        isApprovedForAll[msg.sender][operator] = approved;
        emit ApprovalForAll(msg.sender, operator, approved);
    }

    function transferFrom(address from, address to, uint256 id) public virtual {
        address owner = ownerOf(id);
        require(
            msg.sender == owner || approvals[id] == msg.sender || isApprovedForAll[owner][msg.sender],
            "ERC721: caller is not token owner or approved"
        );
        require(owner == from, "ERC721: transfer from incorrect owner");
        require(to != address(0), "ERC721: transfer to the zero address");
        delete approvals[id];
        owners[id] = to;
        uint256[] storage list = held[from];
        uint256 place = 0;
        while (list[place] != id) place++;
        list[place] = list[list.length - 1];
        list.pop();
        held[to].push(id);
        emit Transfer(from, to, id);
    }

    function safeTransferFrom(address from, address to, uint256 id) external {
        safeTransferFrom(from, to, id, "");
    }

    function safeTransferFrom(address from, address to, uint256 id, bytes memory data) public {
        transferFrom(from, to, id);
        require(
            to.code.length == 0 ||
                ERC721Receiver(to).onERC721Received(msg.sender, from, id, data) ==
                ERC721Receiver.onERC721Received.selector,
            "ERC721: receiver refuses"
        );
    }
}

/// Single pieces that anybody may mint, each with its own address of metadata.
contract ERC721 is Pieces {
    mapping(uint256 => string) private uris;

    function init(string calldata name_, string calldata symbol_) external {
        name = name_;
        symbol = symbol_;
    }

    function mint(address to, uint256 id, string calldata uri) external {
        create(to, id);
        uris[id] = uri;
    }

    function tokenURI(uint256 id) external view returns (string memory) {
        ownerOf(id);
        return uris[id];
    }
}
