// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

interface ERC1155Receiver {
    function onERC1155Received(
        address operator,
        address from,
        uint256 id,
        uint256 value,
        bytes calldata data
    ) external returns (bytes4);
}

/// Pieces in editions that anybody may mint.
contract ERC1155 {
    string public name;
    string public symbol;
    mapping(uint256 => string) public uri;
    mapping(uint256 => mapping(address => uint256)) private balances;
    mapping(address => mapping(address => bool)) public isApprovedForAll;

    event TransferSingle(
        address indexed operator,
        address indexed from,
        address indexed to,
        uint256 id,
        uint256 value
    );
    event ApprovalForAll(address indexed owner, address indexed operator, bool approved);

    function init(string calldata name_, string calldata symbol_) external {
        name = name_;
        symbol = symbol_;
    }

    function supportsInterface(bytes4 id) external pure returns (bool) {
        return id == 0x01ffc9a7 || id == 0xd9b67a26 || id == 0x0e89341c;
    }

    function mint(address to, uint256 id, uint256 value, string calldata uri_) external {
        uri[id] = uri_;
        balances[id][to] += value;
        emit TransferSingle(msg.sender, address(0), to, id, value);
    }

    function balanceOf(address owner, uint256 id) public view returns (uint256) {
        return balances[id][owner];
    }

    function balanceOfBatch(
        address[] calldata owners,
        uint256[] calldata ids
    ) external view returns (uint256[] memory values) {
        require(owners.length == ids.length, "ERC1155: length mismatch");
        values = new uint256[](owners.length);
        for (uint256 i = 0; i < owners.length; i++) values[i] = balanceOf(owners[i], ids[i]);
    }

    function setApprovalForAll(address operator, bool approved) external {
        isApprovedForAll[msg.sender][operator] = approved;
        emit ApprovalForAll(msg.sender, operator, approved);
    }

    function safeTransferFrom(address from, address to, uint256 id, uint256 value, bytes calldata data) external {
        require(
            from == msg.sender || isApprovedForAll[from][msg.sender],
            "ERC1155: caller is not token owner or approved"
        );
        require(to != address(0), "ERC1155: transfer to the zero address");
        require(balances[id][from] >= value, "ERC1155: insufficient balance for transfer");
        balances[id][from] -= value;
        balances[id][to] += value;
        emit TransferSingle(msg.sender, from, to, id, value);
        require(
            to.code.length == 0 ||
                ERC1155Receiver(to).onERC1155Received(msg.sender, from, id, value, data) ==
                ERC1155Receiver.onERC1155Received.selector,
            "ERC1155: receiver refuses"
        );
    }
}
