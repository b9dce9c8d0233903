// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

/// Takes whatever any token has ever taken: it reads zeros where the call data end, ignores what stands before an address,
/// and keeps coins that come along. It has no books, but tells of each thing that leaves an account or may be taken from it.
contract Lenient {
    string public symbol;
    uint8 public decimals;
    /// Numbers up to this one name an NFT, others an amount, as with some tokens.
    uint256 public pieces;
    address private holder;

    struct Move {
        address from;
        address to;
        uint160 amount;
        address token;
    }

    /// `count` is 0 for an amount of tokens, and 2 ** 255 for one in units that only the contract knows.
    event Given(address indexed owner, address party, uint256 number, uint256 count);
    event AllGiven(address indexed owner, address party);

    function init(string calldata symbol_, uint8 decimals_, uint256 pieces_) external {
        (symbol, decimals, pieces) = (symbol_, decimals_, pieces_);
    }

    function name() external view returns (string memory) {
        return symbol;
    }

    function ownerOf(uint256 id) external view returns (address) {
        require(id > 0 && id <= pieces, "Lenient: no such NFT");
        return address(this);
    }

    /// What a signed message is good for is done in the signer's name. Which hash its words have is the caller's knowledge.
    function obey(
        address signer,
        bytes32 message,
        bytes calldata signature,
        Lenient[] calldata tokens,
        bytes[] calldata calls
    ) external {
        bytes32 kind = keccak256("EIP712Domain(uint256 chainId,address verifyingContract)");
        bytes32 domain = keccak256(abi.encode(kind, block.chainid, this));
        bytes32 hash = keccak256(abi.encodePacked("\x19\x01", domain, message));
        (bytes32 r, bytes32 s) = abi.decode(signature[:64], (bytes32, bytes32));
        require(ecrecover(hash, uint8(signature[64]), r, s) == signer, "Lenient: another message was signed");
        for (uint256 i = 0; i < calls.length; i++) tokens[i].callFor(signer, calls[i]);
    }

    function callFor(address owner, bytes calldata data) public {
        address before = holder;
        holder = owner;
        (bool done, ) = address(this).call(data);
        require(done, "Lenient: no such call");
        holder = before;
    }

    receive() external payable {}

    fallback() external payable {
        bytes4 call = msg.sig;
        address sender = holder == address(0) ? msg.sender : holder;
        if (call == 0xac9650d8) {
            // multicall
            callAll(abi.decode(msg.data[4:], (bytes[])));
        } else if (call == 0x5ae401dc || call == 0x1f0464d1) {
            // multicall that is good until a time, or after a block
            (, bytes[] memory calls) = abi.decode(msg.data[4:], (uint256, bytes[]));
            callAll(calls);
        } else if (call == 0x87517c45) {
            // approve of the contract that many sites share for their allowances
            pass(account(0), sender, account(1), word(2));
        } else if (call == 0x36c78516) {
            // its transferFrom
            pass(account(3), account(0), account(1), word(2));
        } else if (call == 0x0d58b1db) {
            // and several of these at once
            Move[] memory moves = abi.decode(msg.data[4:], (Move[]));
            for (uint256 i = 0; i < moves.length; i++) pass(moves[i].token, moves[i].from, moves[i].to, moves[i].amount);
        } else if (call == 0xf176d622) {
            // createAsk: whoever pays gets the NFT
            pass(account(0), sender, address(this), word(1));
        } else if (call == 0x959b8c3f) {
            // authorizeOperator
            give(sender, account(0), type(uint256).max);
        } else if (call == 0xa22cb465 || call == 0x558a7297 || call == 0x152c1b5b) {
            // setApprovalForAll, setOperator, setApprovalForModule
            if (word(1) != 0) emit AllGiven(sender, account(0));
        } else if (call == 0xf242432a || call == 0xfe99049a) {
            // safeTransferFrom and transferFrom of an edition
            giveSome(account(0), account(1), word(2), word(3));
        } else if (call == 0x095bcdb6 || call == 0x426a8493) {
            // transfer and approve of an edition
            giveSome(sender, account(0), word(1), word(2));
        } else if (call == 0xf5298aca) {
            // burn of an edition
            giveSome(account(0), address(0), word(1), word(2));
        } else if (call == 0x2eb2c2d6) {
            // safeBatchTransferFrom
            (, , uint256[] memory ids, uint256[] memory counts) = abi.decode(
                msg.data[4:],
                (uint256, uint256, uint256[], uint256[])
            );
            for (uint256 i = 0; i < ids.length; i++) giveSome(account(0), account(1), ids[i], counts[i]);
        } else if (call == 0x6b20c454) {
            // burnBatch
            (, uint256[] memory ids, uint256[] memory counts) = abi.decode(
                msg.data[4:],
                (uint256, uint256[], uint256[])
            );
            for (uint256 i = 0; i < ids.length; i++) giveSome(account(0), address(0), ids[i], counts[i]);
        } else if (call == 0xba087652) {
            // redeem, which pays a vault's shares out to anybody
            give(account(2), account(1), word(0));
        } else if (call == 0xb460af94) {
            // withdraw, the same by what the vault keeps for them
            emit Given(account(2), account(1), word(0), 1 << 255);
        } else if (call == 0x69328dec) {
            // withdraw of one of many tokens
            pass(account(0), sender, account(2), word(1));
        } else if (call == 0xfc6f7865) {
            // collect what an NFT has earned
            give(sender, account(1), word(0));
        } else if (call == 0x42966c68 || call == 0xfe9d9303) {
            // burn
            give(sender, address(0), word(0));
        } else if (isOneOf(call, hex"23b872dd42842e0eb88d4fde62ad1b83d8fbe994c1d34b89")) {
            // transferFrom, safeTransferFrom, operatorSend, transferFromAndCall
            give(account(0), account(1), word(2));
        } else {
            // transfer, approve, increaseAllowance, increaseApproval, transferAndCall, approveAndCall, send, safeTransfer
            bytes memory own = hex"a9059cbb095ea7b339509351d73dd6234000aea01296ee62cae9ca513177029f9bd9bbc6be45fd62423f6cefeb795549";
            require(isOneOf(call, own), "Lenient: no such call");
            give(sender, account(0), word(1));
        }
    }

    function isOneOf(bytes4 call, bytes memory list) private pure returns (bool isKnown) {
        for (uint256 i = 0; i < list.length; i += 4) {
            bytes32 one;
            assembly {
                one := mload(add(add(list, 32), i))
            }
            isKnown = isKnown || bytes4(one) == call;
        }
    }

    function callAll(bytes[] memory calls) private {
        for (uint256 i = 0; i < calls.length; i++) {
            (bool done, ) = address(this).delegatecall(calls[i]);
            require(done, "Lenient: no such call");
        }
    }

    /// Another contract's tokens, or leave to take them.
    function pass(address token, address owner, address party, uint256 number) private {
        Lenient(payable(token)).callFor(owner, abi.encodeWithSelector(0x095ea7b3, party, number));
    }

    function giveSome(address owner, address party, uint256 id, uint256 count) private {
        if (count != 0) emit Given(owner, party, id, count);
    }

    function give(address owner, address party, uint256 number) private {
        emit Given(owner, party, number, number > 0 && number <= pieces ? 1 : 0);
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
