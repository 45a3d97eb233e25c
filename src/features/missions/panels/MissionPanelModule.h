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

// Banners, steps and missions of one category. It plays what the server has just granted, banner by banner and step by
// step, and strikes from the reply what it has played.
class MissionPanelModule : public FadeModuleBase {
public:
    using Response = Shared::Services::MissionReceiveResponse;

    // Done when all rewards have been shown.
    Task<> SetDataAsync(std::vector<const MissionPanelMaster*> panels, std::shared_ptr<Response> response);

protected:
    void OnWake() override;

private:
    struct BannerData {
        MissionBanner Banner;
        std::vector<const MissionPanelMaster*> Panels; // by step
        int SelectedStepIndex = 0;
        bool HasReward = false;
        bool HasUncompletedMission = false;
    };

    void SetUpBanners(std::vector<const MissionPanelMaster*> panels);
    void ReadStatus(BannerData& banner) const;
    // The tutorial's, which ends with it.
    bool IsFirstStepDone() const;
    void ShowBanner(int index);
    // Goes on with the next step where this one is complete. Gives whether that stands in another banner.
    Task<bool> PlayStepAsync(int index);
    // The first that is large enough, or the largest.
    Ref<MissionPanelView> PanelViewFor(std::size_t missionCount) const;
    void ShowOnly(Ref<MissionPanelView> shown);

    Wired<MissionBannerSelector> _bannerSelector{this, "_bannerSelector"};
    Wired<MissionStepSelector> _stepSelector{this, "_stepSelector"};
    Wired<MissionAllCompleteRewardView> _allCompleteRewardView{this, "_allCompleteRewardView"};
    Wired<MissionPanelView[]> _panelViews{this, "_panelViews"}; // the smallest first
    Wired<MissionNeedSubscriptionView> _needSubscriptionView{this, "_needSubscriptionView"};
    Wired<Node> _emptyMessage{this, "_emptyMessage"};

    std::shared_ptr<Response> _response;
    std::vector<BannerData> _banners;
    Task<bool> _played; // the step that was selected last
};
