#include "master/quests/QuestMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "master/system/GameDay.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/services/LiveRecords.h"

static const MasterRegistration<QuestMapMaster> questMapRegistration;
static const MasterRegistration<QuestBlockMaster> questBlockRegistration;
static const MasterRegistration<QuestDeckMaster> questDeckRegistration;
static const MasterRegistration<QuestClubDeckMaster> questClubDeckRegistration;

const RecordTable<QuestMapMaster>& QuestMapMaster::Describe()
{
    static const RecordTable<QuestMapMaster> table{
        "QuestMapMaster",
        {0, "Id", &QuestMapMaster::Id},
        {1, "Name", &QuestMapMaster::Name},
        {2, "StartDate", &QuestMapMaster::StartDate},
        {3, "EndDate", &QuestMapMaster::EndDate},
        {4, "MaxPlayableCount", &QuestMapMaster::MaxPlayableCount},
        {5, "BGM", &QuestMapMaster::BGM},
        {6, "BackgroundPrefabFileName", &QuestMapMaster::BackgroundPrefabFileName},
        {7, "RecoveryStockId", &QuestMapMaster::RecoveryStockId},
        {8, "RecoveryStockAmount", &QuestMapMaster::RecoveryStockAmount},
    };
    return table;
}

const EnumTable& DescribeEnum(QuestConditionType)
{
    using enum QuestConditionType;
    static const EnumTable table{
        {Hp, "Hp", "剩餘活力{0}以上"},
        {MaxCombo, "MaxCombo", "最大Combo數{0}以上"},
        {GreatCount, "GreatCount", "GREAT以下{0}以下"},
        {GoodCount, "GoodCount", "GOOD以下{0}以下"},
        {BadCount, "BadCount", "BAD以下{0}以下"},
        {MissCount, "MissCount", "MISS{0}以下"},
        {Score, "Score", "Score{0}以上"},
    };
    return table;
}

const RecordTable<QuestBlockMaster>& QuestBlockMaster::Describe()
{
    static const RecordTable<QuestBlockMaster> table{
        "QuestBlockMaster",
        {0, "Id", &QuestBlockMaster::Id},
        {1, "MapPrimaryKey", &QuestBlockMaster::MapPrimaryKey, "QuestMapMaster"},
        {2, "Order", &QuestBlockMaster::Order},
        {3, "ChartPrimaryKey", &QuestBlockMaster::ChartPrimaryKey, "ChartMaster"},
        {4, "ChartSection", &QuestBlockMaster::ChartSection},
        {5, "DeckId", &QuestBlockMaster::DeckId},
        {6, "ClubDeckId", &QuestBlockMaster::ClubDeckId},
        {7, "ConditionType", &QuestBlockMaster::ConditionType},
        {8, "ConditionValue", &QuestBlockMaster::ConditionValue},
        {9, "ClubFormationId", &QuestBlockMaster::ClubFormationId},
        {10, "DeckPower", &QuestBlockMaster::DeckPower},
        {11, "OptionPrimaryKey", &QuestBlockMaster::OptionPrimaryKey, "OptionPresetMaster"},
        {12, "AssistOptionPrimaryKey", &QuestBlockMaster::AssistOptionPrimaryKey, "AssistOptionPresetMaster"},
        {13, "FirstRewardsPrimaryKey", &QuestBlockMaster::FirstRewardsPrimaryKey, "RewardMaster"},
        {14, "LoopRewardsPrimaryKey", &QuestBlockMaster::LoopRewardsPrimaryKey, "RewardMaster"},
        {15, "Name", &QuestBlockMaster::Name},
    };
    return table;
}

const QuestMapMaster* QuestBlockMaster::Map() const
{
    return Follow<QuestMapMaster>(MapPrimaryKey);
}

const ChartMaster* QuestBlockMaster::Chart() const
{
    return Follow<ChartMaster>(ChartPrimaryKey);
}

const OptionPresetMaster* QuestBlockMaster::Option() const
{
    return Follow<OptionPresetMaster>(OptionPrimaryKey);
}

const AssistOptionPresetMaster* QuestBlockMaster::AssistOption() const
{
    return Follow<AssistOptionPresetMaster>(AssistOptionPrimaryKey);
}

std::vector<const RewardMaster*> QuestBlockMaster::FirstRewards() const
{
    return Follow<RewardMaster>(FirstRewardsPrimaryKey);
}

std::vector<const RewardMaster*> QuestBlockMaster::LoopRewards() const
{
    return Follow<RewardMaster>(LoopRewardsPrimaryKey);
}

const RecordTable<QuestDeckMaster>& QuestDeckMaster::Describe()
{
    static const RecordTable<QuestDeckMaster> table{
        "QuestDeckMaster",
        {0, "Id", &QuestDeckMaster::Id},
        {1, "Order", &QuestDeckMaster::Order},
        {2, "CardPrimaryKey", &QuestDeckMaster::CardPrimaryKey, "CardMaster"},
        {3, "IllustType", &QuestDeckMaster::IllustType},
    };
    return table;
}

const CardMaster* QuestDeckMaster::Card() const
{
    return Follow<CardMaster>(CardPrimaryKey);
}

const RecordTable<QuestClubDeckMaster>& QuestClubDeckMaster::Describe()
{
    static const RecordTable<QuestClubDeckMaster> table{
        "QuestClubDeckMaster",
        {0, "Id", &QuestClubDeckMaster::Id},
        {1, "SpotPrimaryKey", &QuestClubDeckMaster::SpotPrimaryKey, "ClubItemSpotMaster"},
        {2, "ItemPrimaryKey", &QuestClubDeckMaster::ItemPrimaryKey, "ClubItemMaster"},
        {3, "UseSpecialEffect", &QuestClubDeckMaster::UseSpecialEffect},
    };
    return table;
}

const ClubItemSpotMaster* QuestClubDeckMaster::Spot() const
{
    return Follow<ClubItemSpotMaster>(SpotPrimaryKey);
}

const ClubItemMaster* QuestClubDeckMaster::Item() const
{
    return Follow<ClubItemMaster>(ItemPrimaryKey);
}

int QuestMapMaster::GetPlayableOrder(Date now) const
{
    const int daysPassed = (StartOfGameDay(now) - StartOfGameDay(StartDate)).Days();
    return MaxPlayableCount * (daysPassed + 1);
}

std::string QuestMapMaster::QuestBannerUrl(int id)
{
    return Format("ondemand/quest/banner_{0:000}.png", id);
}

std::string QuestBlockMaster::BlockName() const
{
    return Name.empty() ? Format(CommonTextType::QuestStageNameFormat, Order) : Name;
}

std::vector<std::shared_ptr<Shared::Objects::Card>> QuestBlockMaster::GetCards() const
{
    auto members = QuestDeckMaster::Where([this](const QuestDeckMaster* member) { return member->Id == DeckId; });
    std::ranges::stable_sort(members, {}, &QuestDeckMaster::Order);

    std::vector<std::shared_ptr<Shared::Objects::Card>> cards;
    for (const QuestDeckMaster* member : members)
        cards.push_back(Shared::Objects::Card::CreatePerfectCard(member->CardPrimaryKey, member->IllustType));
    return cards;
}

Shared::Objects::Club QuestBlockMaster::GetClub() const
{
    Shared::Objects::Club club{.FormationId = ClubFormationId};
    for (const QuestClubDeckMaster* placed : QuestClubDeckMaster::GetList()) {
        if (placed->Id == ClubDeckId)
            club.Items.insert_or_assign(placed->SpotPrimaryKey, Shared::Objects::ClubItem::CreatePerfectClubItem(
                                                                    placed->ItemPrimaryKey, placed->UseSpecialEffect));
    }
    return club;
}

bool QuestBlockMaster::IsSuccess(const Shared::Services::ScoreData& data) const
{
    // On the server, the counts in `data` come from a client and can be anything, so their sum may not fit into an int.
    const std::int64_t missCount = data.MissCount;
    switch (ConditionType) {
    case QuestConditionType::Hp:
        return data.Hp >= ConditionValue;
    case QuestConditionType::MaxCombo:
        return data.MaxCombo >= ConditionValue;
    case QuestConditionType::GreatCount:
        return missCount + data.BadCount + data.GoodCount + data.GreatCount <= ConditionValue;
    case QuestConditionType::GoodCount:
        return missCount + data.BadCount + data.GoodCount <= ConditionValue;
    case QuestConditionType::BadCount:
        return missCount + data.BadCount <= ConditionValue;
    case QuestConditionType::MissCount:
        return missCount <= ConditionValue;
    case QuestConditionType::Score:
        return data.Score >= ConditionValue;
    }
    return false;
}
