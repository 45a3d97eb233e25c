#pragma once

#include "master/IConditionalMaster.h"
#include "master/MasterBase.h"
#include "master/items/RewardMaster.h"
#include "shared/ClientTypes.h"
#include "shared/objects/Episode.h"

struct EpisodeMaster : MasterBase<std::tuple<EpisodeCategory, int>, EpisodeMaster> {
    EpisodeCategory Category{};
    int Id = 0;
    std::vector<int> ConditionsPrimaryKey;
    std::string Title;
    std::string Summary;
    std::vector<int> RewardsPrimaryKey;
    Date StartDate;
    Date EndDate;
    bool HasVoice = false;

    std::vector<const ConditionMaster*> Conditions() const;
    std::vector<const RewardMaster*> Rewards() const;

    bool IsAvailable(int eventPoint = 0) const { return IConditionalMasterExtensions::IsAvailable(this, eventPoint); }

    // Only the client has these functions.
    TextureTask GetPreviewImageAsync() const;
    static TextureTask GetChapterBackgroundImageAsync(int id);

    std::tuple<EpisodeCategory, int> PrimaryKey() const { return {Category, Id}; }
    static const RecordTable<EpisodeMaster>& Describe();
};
