// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

/// Answers for names. `init` says whether it also knows the content of a site, and in which form.
contract ENSResolver {
    mapping(bytes4 => bool) public supportsInterface;
    mapping(bytes32 => address) public addr;
    mapping(bytes32 => string) public name;
    mapping(bytes32 => bytes) public contenthash;
    mapping(bytes32 => bytes32) public content;

    function init(bool hasContenthash, bool hasContent) external {
        supportsInterface[0x01ffc9a7] = true;
        supportsInterface[0x3b3b57de] = true;
        supportsInterface[0x691f3431] = true;
        supportsInterface[0xbc1c58d1] = hasContenthash;
        supportsInterface[0xd8389dc5] = hasContent;
    }

    function setAddr(bytes32 node, address value) external {
        addr[node] = value;
    }

    function setName(bytes32 node, string calldata value) external {
        name[node] = value;
    }

    function setContenthash(bytes32 node, bytes calldata value) external {
        contenthash[node] = value;
    }

    function setContent(bytes32 node, bytes32 value) external {
        content[node] = value;
    }
}
