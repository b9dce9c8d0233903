// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

/// Says who answers for a name. Anybody may write.
contract ENSRegistry {
    mapping(bytes32 => address) public owner;
    mapping(bytes32 => address) public resolver;

    function setRecord(bytes32 node, address owner_, address resolver_) external {
        owner[node] = owner_;
        resolver[node] = resolver_;
    }

    function recordExists(bytes32 node) external view returns (bool) {
        return owner[node] != address(0);
    }
}
