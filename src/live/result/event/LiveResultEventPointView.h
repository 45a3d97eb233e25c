#pragma once

#include "engine/graphics/TextureImage.h"
#include "live/result/LiveResultAnimationPanelBase.h"
#include "shared/services/LiveRecords.h"

class AttributeIcon;
class LiveResultEventPointDetailView;
struct EventSpecificBonusMaster;

// Adds up the event points that a live has earned, line by line: the live's own points, the deck's bonuses, and last
// the boost.
class LiveResultEventPointView : public LiveResultAnimationPanelBase {
public:
    Task<> AnimateAsync(Shared::Objects::EventResponse response, Shared::Services::LiveResult result, bool showBonus,
                        float duration);

private:
    void ShowCards(const EventSpecificBonusMaster& bonus, const Shared::Services::LiveResult& result);
    Task<> ShowAndAnimateAsync(Ref<LiveResultEventPointDetailView> view, int point, float duration);
    Task<> AnimateTotalPointAsync(int addPoint, float duration);

    Wired<LiveResultEventPointDetailView> _totalPointView{this, "_totalPointView"};
    Wired<LiveResultEventPointDetailView[]> _detailViews{this, "_detailViews"};
    // The icons for EventPointDetail::Rank. The first icon is for the value 1, because 0 means that there is no icon.
    Setting<std::vector<std::shared_ptr<Picture>>> _rankSprites{this, "_rankSprites"};
    Wired<LiveResultEventPointDetailView> _parameterBonusView{this, "_parameterBonusView"};
    Wired<LiveResultEventPointDetailView> _cardBonusView{this, "_cardBonusView"};
    Wired<TextureImage[]> _cardIcons{this, "_cardIcons"};
    Wired<AttributeIcon[]> _attributeIcons{this, "_attributeIcons"};
    Wired<Rect[]> _boostMultipliers{this, "_boostMultipliers"};
    int _currentTotalPoint = 0;
};
