// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

/// Many sites share one allowance of a token through this contract: each gets its own part of it, for a time.
contract SharedAllowances {
    struct Allowance {
        uint160 amount;
        uint48 expiration;
        uint48 nonce;
    }

    mapping(address => mapping(address => mapping(address => Allowance))) public allowance;

    function approve(address token, address spender, uint160 amount, uint48 expiration) external {
        allowance[msg.sender][token][spender] = Allowance(amount, expiration, 0);
    }
}
