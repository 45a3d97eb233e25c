#pragma once

#include "live/result/LiveResultPresenterBase.h"

class LiveResultMultiView;
class LiveResultScoreGaugeView;

// The first result page: in front of the band on its stage, the score fills a gauge, and the score rank appears beside
// it.
class LiveResultScoreGaugePresenter : public LiveResultPresenterBase {
public:
    Task<> OpenAsync() override;

protected:
    Task<> InitializeInternalAsync() override;
    Task<> PlayAsync() override;
    Task<> OpenNextPageAsync() override;
    bool IsLastPage() const override { return false; }

private:
    Task<> SendResultAsync();
    Task<> ShowMembersAsync();
    Task<> OfferStampsAsync();

    Wired<Node> _waitingMessage{this, "_waitingMessage"};
    Wired<LiveResultMultiView> _view{this, "_view"};
    Wired<LiveResultScoreGaugeView> _scoreGauge{this, "_scoreGauge"};
};
