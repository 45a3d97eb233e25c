#include "tools/pack/RewardTargets.h"

#include "master/music/MusicMaster.h"

namespace Packer {
namespace {

const char* TableOf(RewardCategory category)
{
    switch (category) {
    case RewardCategory::Stock:
        return "StockMaster";
    case RewardCategory::Card:
    case RewardCategory::DuplicateCard:
        return "CardMaster";
    case RewardCategory::ClubItem:
        return "ClubItemMaster";
    case RewardCategory::Music:
    case RewardCategory::Movie:
        return "MusicMaster";
    case RewardCategory::Stamp:
        return "StampMaster";
    case RewardCategory::Honor:
        return "HonorMaster";
    case RewardCategory::Episode:
        break;
    }
    return nullptr;
}

} // namespace

std::string FaultOf(const Shared::Objects::Reward& reward, const SourceTables& tables)
{
    if (reward.Category == RewardCategory::Episode)
        return "gives an episode, which nobody can be given: it opens by its own conditions";
    const char* table = TableOf(reward.Category);
    if (!table)
        return "has no category";
    const SourceTable::Row* row = tables.at(table).Find({reward.Id});
    if (!row)
        return fmt::format("names {} {}, which does not exist", table, reward.Id);
    if (reward.Category == RewardCategory::Movie && !Codecs::As<MusicMaster>(row->Record.get()).HasMovie)
        return fmt::format("gives the movie of MusicMaster {}, which has none", reward.Id);
    return "";
}

} // namespace Packer
