#include "tools/pack/RewardTargets.h"

#include "master/items/StockMaster.h"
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

// Returns false for a stock that would give players nothing. In place of a stock of the category Random, players
// receive one of its contents. So such a stock needs at least one row in RandomStockMaster.
bool HoldsWhatItGives(const StockMaster& stock, const SourceTables& tables)
{
    return stock.Category != StockCategory::Random
           || std::ranges::any_of(tables.at("RandomStockMaster").Rows(), [&](const SourceTable::Row& row) {
                  return Codecs::As<RandomStockMaster>(row.Record.get()).OriginalStockId == stock.Id;
              });
}

} // namespace

std::string FaultOf(const Shared::Objects::Reward& reward, const SourceTables& tables)
{
    if (reward.Category == RewardCategory::Episode)
        return "is an episode, but episodes cannot be given: they unlock through their own conditions";
    const char* table = TableOf(reward.Category);
    if (!table)
        return "has no valid category";
    const SourceTable::Row* row = tables.at(table).Find({reward.Id});
    if (!row)
        return fmt::format("names {} {}, which does not exist", table, reward.Id);
    if (reward.Category == RewardCategory::Movie && !Codecs::As<MusicMaster>(row->Record.get()).HasMovie)
        return fmt::format("is the movie of MusicMaster {}, but this song has no movie", reward.Id);
    if (reward.Category == RewardCategory::Stock
        && !HoldsWhatItGives(Codecs::As<StockMaster>(row->Record.get()), tables))
        return fmt::format("is StockMaster {}, which would give nothing: its category is Random, but no row of "
                           "RandomStockMaster has it as OriginalStockId",
                           reward.Id);
    return "";
}

} // namespace Packer
