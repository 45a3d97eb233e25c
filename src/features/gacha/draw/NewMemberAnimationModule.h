#pragma once

#include "engine/graphics/Image.h"
#include "features/gacha/GachaSaveData.h"
#include "features/gacha/draw/newmember/NewMemberLogoPerformance.h"
#include "framework/AutoCancellationTokenSource.h"
#include "framework/appbase/QZVModuleBase.h"

class NewMemberCardPerformance;

// Announces new gachas over the home screen, each once. It has its own music, and leaves silence behind.
class NewMemberAnimationModule : public QZVModuleBase {
public:
    static bool HasPerformance();

    Task<> InitializeAsync() override;
    // Done when all has been shown. A gacha counts as seen from the moment at which it begins.
    Task<> PlayAnimationAsync();

protected:
    void OnWake() override;

private:
    struct PerformanceData {
        const GachaMaster* Gacha;
        NewMemberLogoPerformance::Models Models;
    };

    Task<> IntroduceAsync(bool isRevival);
    Task<> PlayGachaAsync(PerformanceData performance);

    Wired<ClipPlayer[]> _introAnimations{this, "_introAnimations"}; // for ordinary gachas, and for those that return
    Wired<NewMemberCardPerformance> _memberAnimation{this, "_memberAnimation"};
    Wired<NewMemberLogoPerformance> _gachaSummeryAnimation{this, "_gachaSummeryAnimation"};
    Wired<Button> _skipButton{this, "_skipButton"};
    std::vector<PerformanceData> _performanceDataList;
    Orvel::AutoCancellationTokenSource _cancellationTokenSource;
    GachaSaveData _gachaSaveData;
};
