#include "framework/input/InputBlockController.h"

#include "engine/streams/Subject.h"

namespace Orvel::Input {
namespace {

using BlockId = InputBlockController::BlockId;

struct Blocks {
    Subject<> onBlock;
    Subject<> onRelease;
    BlockId lastId = 0;
    std::set<BlockId> counted;
    std::set<BlockId> setAside;
    // The blocks that were taken with Block() and not with BlockWithUsing(), the oldest first. Release() gives back the
    // newest of them.
    std::vector<BlockId> unguarded;
};

// Never destroyed, because a DisposeObject may still give its block back at the very end of the program.
Blocks& TheBlocks()
{
    static auto* blocks = new Blocks;
    return *blocks;
}

BlockId Count(BlockId block)
{
    Blocks& blocks = TheBlocks();
    if (blocks.counted.empty())
        blocks.onBlock.Emit();
    blocks.counted.insert(block);
    return block;
}

void GiveBack(BlockId block)
{
    Blocks& blocks = TheBlocks();
    blocks.setAside.erase(block);
    if (blocks.counted.erase(block) > 0 && blocks.counted.empty())
        InputBlockController::ForceRelease();
}

} // namespace

InputBlockController::DisposeObject& InputBlockController::DisposeObject::operator=(DisposeObject other) noexcept
{
    std::swap(_block, other._block);
    return *this;
}

void InputBlockController::DisposeObject::Dispose()
{
    GiveBack(std::exchange(_block, 0));
}

InputBlockController::BlocksSetAside& InputBlockController::BlocksSetAside::operator=(BlocksSetAside other) noexcept
{
    std::swap(_blocks, other._blocks);
    return *this;
}

InputBlockController::BlocksSetAside::~BlocksSetAside()
{
    for (const BlockId block : _blocks)
        TheBlocks().setAside.erase(block);
}

void InputBlockController::BlocksSetAside::Restore()
{
    for (const BlockId block : std::exchange(_blocks, {})) {
        if (TheBlocks().setAside.erase(block) > 0)
            Count(block);
    }
}

Stream<> InputBlockController::OnBlock()
{
    return TheBlocks().onBlock;
}

Stream<> InputBlockController::OnRelease()
{
    return TheBlocks().onRelease;
}

bool InputBlockController::IsBlocking()
{
    return !TheBlocks().counted.empty();
}

InputBlockController::DisposeObject InputBlockController::BlockWithUsing()
{
    DisposeObject guard;
    guard._block = Count(++TheBlocks().lastId);
    return guard;
}

void InputBlockController::Block()
{
    const BlockId block = Count(++TheBlocks().lastId);
    TheBlocks().unguarded.push_back(block);
}

void InputBlockController::Release()
{
    Blocks& blocks = TheBlocks();
    std::erase_if(blocks.unguarded,
                  [&](BlockId block) { return !blocks.counted.contains(block) && !blocks.setAside.contains(block); });
    if (!blocks.unguarded.empty()) {
        const BlockId newest = blocks.unguarded.back();
        blocks.unguarded.pop_back();
        GiveBack(newest);
    } else if (!IsBlocking()) {
        ForceRelease();
    }
}

void InputBlockController::ForceRelease()
{
    TheBlocks().onRelease.Emit();
    TheBlocks().counted.clear();
}

InputBlockController::BlocksSetAside InputBlockController::SetAside()
{
    Blocks& blocks = TheBlocks();
    BlocksSetAside result;
    if (!IsBlocking())
        return result;
    result._blocks.assign(blocks.counted.begin(), blocks.counted.end());
    blocks.setAside.insert(blocks.counted.begin(), blocks.counted.end());
    ForceRelease();
    return result;
}

std::optional<InputBlockController::ReblockObject> InputBlockController::ForceReleaseTemporary()
{
    if (!IsBlocking())
        return std::nullopt;
    return ReblockObject(SetAside());
}

} // namespace Orvel::Input
