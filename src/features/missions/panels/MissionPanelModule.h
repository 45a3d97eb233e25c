#pragma once

#include "features/missions/panels/MissionBannerButton.h"
#include "framework/appbase/FadeModuleBase.h"
#include "shared/services/MissionRecords.h"

class MissionAllCompleteRewardView;
class MissionBannerSelector;
class MissionNeedSubscriptionView;
class MissionPanelView;
class MissionStepSelector;
struct MissionPanelMaster;

// Shows the mission panels of one category. The panels with the same banner are the steps of one series, and the player
// sees one step at a time. The rewards that the server has just granted are shown first, banner by banner and step by
// step. Rewards that have been shown are removed from the server's reply, so that they are not shown again.
class MissionPanelModule : public FadeModuleBase {
public:
    using Response = Shared::Services::MissionReceiveResponse;

    // Completes when all rewards have been shown.
    Task<> SetDataAsync(std::vector<const MissionPanelMaster*> panels, std::shared_ptr<Response> response);

protected:
    void OnWake() override;

private:
    struct BannerData {
        MissionBanner Banner;
        std::vector<const MissionPanelMaster*> Panels; // in the order of their steps
        int SelectedStepIndex = 0;
        bool HasReward = false;
        bool HasUncompletedMission = false;
    };

    void SetUpBanners(std::vector<const MissionPanelMaster*> panels);
    void ReadStatus(BannerData& banner) const;
    // Whether the first step of the first banner is complete. The main tutorial ends when a new player has completed
    // this step.
    bool IsFirstStepDone() const;
    void ShowBanner(int index);
    // Shows a step of the selected banner, with the stamps and rewards that are new. If the step has just been
    // completed, goes on with the next step. If the next step belongs to another banner, returns true instead, and the
    // caller has to go on with that banner.
    Task<bool> PlayStepAsync(int index);
    // Returns the smallest view that has a row for each mission, or the largest view if none has enough rows.
    Ref<MissionPanelView> PanelViewFor(std::size_t missionCount) const;
    void ShowOnly(Ref<MissionPanelView> shown);

    Wired<MissionBannerSelector> _bannerSelector{this, "_bannerSelector"};
    Wired<MissionStepSelector> _stepSelector{this, "_stepSelector"};
    Wired<MissionAllCompleteRewardView> _allCompleteRewardView{this, "_allCompleteRewardView"};
    // One view for each size of panel, sorted by the number of missions that fit in, the fewest first.
    Wired<MissionPanelView[]> _panelViews{this, "_panelViews"};
    Wired<MissionNeedSubscriptionView> _needSubscriptionView{this, "_needSubscriptionView"};
    Wired<Node> _emptyMessage{this, "_emptyMessage"};

    std::shared_ptr<Response> _response;
    std::vector<BannerData> _banners;
    Task<bool> _played; // the call of PlayStepAsync() for the step that was selected last
};
