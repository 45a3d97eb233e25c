#pragma once

#include "engine/streams/Stream.h"

#include <cstdint>
#include <optional>
#include <vector>

namespace Orvel::Input {

// Blocks the player's input. Several operations can do so at the same time, such as a change of screen, a popup that
// opens and a call to the server. Each operation takes a block, and the input stays blocked until all blocks have been
// given back. This class only counts the blocks and reports changes. DefaultInputBlocker catches the touches.
class InputBlockController {
public:
    using BlockId = std::uint64_t;

    // Holds one block, and gives the block back when this object is destroyed. It does no harm to call Dispose() twice,
    // or after ForceRelease().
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

    // Holds blocks that have been set aside, and do not block the input for the moment. Restore() brings the blocks
    // back, except for those that have ended meanwhile. When this object is destroyed without Restore(), the blocks do
    // not come back.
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

    // Holds blocks that were set aside, and restores them when it is destroyed.
    class [[nodiscard]] ReblockObject {
    public:
        explicit ReblockObject(BlocksSetAside blocks) : _blocks(std::move(blocks)) {}
        ReblockObject(ReblockObject&&) = default;
        ~ReblockObject() { Dispose(); }

        void Dispose() { _blocks.Restore(); }

    private:
        BlocksSetAside _blocks;
    };

    // Raised when the input becomes blocked, and when it becomes free again. Inside the handlers, IsBlocking() may
    // still return the previous state. A handler of OnRelease() must not take a block, because that block would be
    // lost.
    static Stream<> OnBlock();
    static Stream<> OnRelease();
    static bool IsBlocking();

    static DisposeObject BlockWithUsing();
    // For a block that does not begin and end in the same scope. Each Block() needs a Release(). One Release() too many
    // does no harm to the blocks that DisposeObjects hold.
    static void Block();
    static void Release();
    // Ends all blocks, no matter who holds them. Only blocks that have been set aside can still come back.
    static void ForceRelease();

    // Both functions lift all blocks, so that the player can answer a popup in the middle of an operation that blocks
    // input.
    //
    // With SetAside(), the caller decides whether the blocks come back, see BlocksSetAside. With
    // ForceReleaseTemporary(), they come back when the result is destroyed. The result is std::nullopt if the input was
    // free.
    static BlocksSetAside SetAside();
    [[nodiscard]] static std::optional<ReblockObject> ForceReleaseTemporary();
};

} // namespace Orvel::Input

using Orvel::Input::InputBlockController;
