#pragma once

#include "engine/graphics/Image.h"
#include "features/gacha/GachaSaveData.h"
#include "features/gacha/draw/newmember/NewMemberLogoPerformance.h"
#include "framework/AutoCancellationTokenSource.h"
#include "framework/appbase/QZVModuleBase.h"

class NewMemberCardPerformance;

// Announces new and returning gachas over the home screen, each of them once. It plays its own music and stops it at
// the end, so the caller has to start other music.
class NewMemberAnimationModule : public QZVModuleBase {
public:
    static bool HasPerformance();

    Task<> InitializeAsync() override;
    // Completes when all announcements are over. A gacha counts as announced as soon as its announcement begins.
    Task<> PlayAnimationAsync();

protected:
    void OnWake() override;

private:
    struct PerformanceData {
        const GachaMaster* Gacha;
        NewMemberLogoPerformance::Models Models;
    };

    // With `isRevival`, announces the gachas that return, otherwise the new ones.
    Task<> PlayGroupAsync(bool isRevival);
    Task<> PlayGachaAsync(PerformanceData performance);

    // Element 0 introduces new gachas, and element 1 introduces gachas that return.
    Wired<ClipPlayer[]> _introAnimations{this, "_introAnimations"};
    Wired<NewMemberCardPerformance> _memberAnimation{this, "_memberAnimation"};
    Wired<NewMemberLogoPerformance> _gachaSummeryAnimation{this, "_gachaSummeryAnimation"};
    Wired<Button> _skipButton{this, "_skipButton"};
    std::vector<PerformanceData> _performanceDataList;
    Orvel::AutoCancellationTokenSource _cancellationTokenSource;
    GachaSaveData _gachaSaveData;
};
