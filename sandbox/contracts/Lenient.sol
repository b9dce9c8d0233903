// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

/// Reads calls as the oldest tokens do: zeros where the data end, and nothing of what stands before an address. It has no
/// books, but tells of each thing that leaves an account or may be taken from it.
contract Lenient {
    string public symbol;
    uint8 public decimals;
    /// Numbers up to this one name an NFT, others an amount, as with some tokens.
    uint256 public pieces;

    /// `count` is 0 for an amount of tokens.
    event Given(address owner, address party, uint256 number, uint256 count);
    event AllGiven(address owner, address party);

    function init(string calldata symbol_, uint8 decimals_, uint256 pieces_) external {
        (symbol, decimals, pieces) = (symbol_, decimals_, pieces_);
    }

    function ownerOf(uint256 id) external view returns (address) {
        require(id > 0 && id <= pieces, "Lenient: no such NFT");
        return address(this);
    }

    receive() external payable {}

    fallback() external payable {
        bytes4 call = msg.sig;
        if (call == 0xac9650d8) {
            // multicall
            callAll(abi.decode(msg.data[4:], (bytes[])));
        } else if (call == 0x5ae401dc || call == 0x1f0464d1) {
            // multicall that is good until a time, or after a block
            (, bytes[] memory calls) = abi.decode(msg.data[4:], (uint256, bytes[]));
            callAll(calls);
        } else if (call == 0xa22cb465) {
            // setApprovalForAll
            if (word(1) != 0) emit AllGiven(msg.sender, account(0));
        } else if (call == 0xf242432a) {
            // safeTransferFrom of an edition
            emit Given(account(0), account(1), word(2), word(3));
        } else if (call == 0x2eb2c2d6) {
            // safeBatchTransferFrom
            (, , uint256[] memory ids, uint256[] memory counts) = abi.decode(
                msg.data[4:],
                (uint256, uint256, uint256[], uint256[])
            );
            for (uint256 i = 0; i < ids.length; i++) emit Given(account(0), account(1), ids[i], counts[i]);
        } else if (call == 0x23b872dd || call == 0x42842e0e || call == 0xb88d4fde) {
            // transferFrom, safeTransferFrom
            give(account(0), account(1), word(2));
        } else {
            // transfer, approve, increaseAllowance, increaseApproval, transferAndCall, approveAndCall
            give(msg.sender, account(0), word(1));
        }
    }

    function callAll(bytes[] memory calls) private {
        for (uint256 i = 0; i < calls.length; i++) {
            (bool done, ) = address(this).delegatecall(calls[i]);
            require(done, "Lenient: no such call");
        }
    }

    function give(address owner, address party, uint256 number) private {
        if (number > 0) emit Given(owner, party, number, number <= pieces ? 1 : 0);
    }

    function word(uint256 place) private pure returns (uint256 value) {
        assembly {
            value := calldataload(add(4, mul(32, place)))
        }
    }

    function account(uint256 place) private pure returns (address) {
        return address(uint160(word(place)));
    }
}
