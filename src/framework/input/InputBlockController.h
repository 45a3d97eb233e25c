#pragma once

#include "engine/streams/Stream.h"

#include <cstdint>
#include <optional>
#include <vector>

namespace Orvel::Input {

// Counts who needs the player to keep still: a change of screen, a popup in motion, a server call. Input is blocked
// while any block is held. It only counts and announces; DefaultInputBlocker swallows the touches.
class InputBlockController {
public:
    using BlockId = std::uint64_t;

    // One block, given back when the guard goes. Whatever happens, it never gives back anybody else's.
    class [[nodiscard]] DisposeObject {
    public:
        DisposeObject() = default;
        DisposeObject(DisposeObject&& other) noexcept : _block(std::exchange(other._block, 0)) {}
        DisposeObject& operator=(DisposeObject other) noexcept;
        ~DisposeObject() { Dispose(); }

        void Dispose();

    private:
        friend class InputBlockController;
        BlockId _block = 0;
    };

    // Blocks that do not count for now. Unless they are restored they never do again; nor does one that its holder
    // gives back meanwhile.
    class [[nodiscard]] BlocksSetAside {
    public:
        BlocksSetAside() = default;
        BlocksSetAside(BlocksSetAside&& other) noexcept : _blocks(std::exchange(other._blocks, {})) {}
        BlocksSetAside& operator=(BlocksSetAside other) noexcept;
        ~BlocksSetAside();

        void Restore();

    private:
        friend class InputBlockController;
        std::vector<BlockId> _blocks;
    };

    // Blocks set aside that come back on every way out of the scope.
    class [[nodiscard]] ReblockObject {
    public:
        explicit ReblockObject(BlocksSetAside blocks) : _blocks(std::move(blocks)) {}
        ReblockObject(ReblockObject&&) = default;
        ~ReblockObject() { Dispose(); }

        void Dispose() { _blocks.Restore(); }

    private:
        BlocksSetAside _blocks;
    };

    // The steps from free to blocked and back. Inside them IsBlocking may still tell the former state, and a block
    // taken inside OnRelease is dropped.
    static Stream<> OnBlock();
    static Stream<> OnRelease();
    static bool IsBlocking();

    static DisposeObject BlockWithUsing();
    // For a block that no scope spans. A surplus Release leaves the guards' blocks alone.
    static void Block();
    static void Release();
    // Drops every block.
    static void ForceRelease();

    // Both let the player answer a dialog in the middle of a blocked operation. The second gives nothing when free.
    static BlocksSetAside SetAside();
    [[nodiscard]] static std::optional<ReblockObject> ForceReleaseTemporary();
};

} // namespace Orvel::Input

using Orvel::Input::InputBlockController;
