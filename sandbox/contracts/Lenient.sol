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

    /// `count` is 0 for an amount of tokens.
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
            bytes[] memory calls = abi.decode(msg.data[4:], (bytes[]));
            for (uint256 i = 0; i < calls.length; i++) {
                (bool done, ) = address(this).delegatecall(calls[i]);
                require(done, "Lenient: no such call");
            }
        } else if (call == 0x87517c45) {
            // approve of the contract that many sites share for their allowances
            Lenient(payable(account(0))).callFor(sender, abi.encodeWithSelector(0x095ea7b3, account(1), word(2)));
        } else if (call == 0x959b8c3f) {
            // authorizeOperator
            give(sender, account(0), type(uint256).max);
        } else if (call == 0xa22cb465) {
            // setApprovalForAll
            if (word(1) != 0) emit AllGiven(sender, account(0));
        } else if (call == 0xf242432a) {
            // safeTransferFrom of an edition
            if (word(3) != 0) emit Given(account(0), account(1), word(2), word(3));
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
            // transfer, approve, increaseAllowance, increaseApproval, transferAndCall, approveAndCall, send
            bytes32 own = hex"a9059cbb095ea7b339509351d73dd6234000aea01296ee62cae9ca513177029f";
            bool isKnown = call == 0x9bd9bbc6;
            for (uint256 i = 0; i < 8; i++) isKnown = isKnown || bytes4(own << (32 * i)) == call;
            require(isKnown, "Lenient: no such call");
            give(sender, account(0), word(1));
        }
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
