// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

/// A contract with one owner, who is whoever calls its `init` first.
abstract contract Owned {
    address public owner;
    bool private claimed;

    event OwnershipTransferred(address indexed previousOwner, address indexed newOwner);

    modifier onlyOwner() {
        require(msg.sender == owner, "Ownable: caller is not the owner");
        _;
    }

    function claim() internal {
        require(!claimed, "Ownable: already set up");
        claimed = true;
        handOver(msg.sender);
    }

    function transferOwnership(address newOwner) external onlyOwner {
        handOver(newOwner);
    }

    function renounceOwnership() external onlyOwner {
        handOver(address(0));
    }

    function handOver(address newOwner) private {
        emit OwnershipTransferred(owner, newOwner);
        owner = newOwner;
    }
}
