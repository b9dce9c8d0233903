// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

import "./ERC20.sol";

/// Takes one token and pays out another; the zero address is the coin. It believes the amounts that it is told and
/// mints the tokens that it lacks, so it is fit for a local chain only.
contract Swaps {
    function swap(ERC20 source, uint256 given, ERC20 destination, uint256 paid) external payable {
        if (address(source) == address(0)) require(msg.value == given, "Swaps: wrong amount of coins");
        else require(source.transferFrom(msg.sender, address(this), given), "Swaps: not paid");

        if (address(destination) == address(0)) {
            (bool sent, ) = msg.sender.call{value: paid}("");
            require(sent, "Swaps: out of coins");
        } else {
            if (destination.balanceOf(address(this)) < paid) destination.mint(address(this), paid);
            require(destination.transfer(msg.sender, paid), "Swaps: not paid out");
        }
    }
}
