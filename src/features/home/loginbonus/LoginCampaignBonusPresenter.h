#pragma once

#include "engine/canvas/CanvasGroup.h"
#include "engine/graphics/TextureImage.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "framework/AutoCancellationTokenSource.h"
#include "framework/appbase/FadeModuleBase.h"
#include "shared/services/HomeRecords.h"

struct LoginBonusItemMaster;
struct LoginBonusMaster;

// The sheet of a login campaign. It has a picture of its own, and a stamp for each day on which the player has logged
// in.
class LoginCampaignBonusView : public Component {
public:
    Task<> ShowBackgroundAsync(const LoginBonusMaster* bonus);
    // Shows the sheet with a stamp for each entry of `items`, which are the days up to today. Today's stamp appears
    // with an animation. The task ends when the animation is over or `token` is cancelled.
    Task<> UpdateAsync(const LoginBonusMaster* bonus, std::vector<const LoginBonusItemMaster*> items,
                       CancelToken token);

private:
    Wired<TextureImage> _background{this, "_background"};
    Wired<TextureImage> _foreground{this, "_foreground"};
    Wired<Label> _period{this, "_period"};
    Wired<ClipPlayer> _getStampBase{this, "_getStampBase"};
    std::vector<Ref<ClipPlayer>> _stamps;
};

// Shows the sheets of the login campaigns, one after another.
class LoginCampaignBonusPresenter : public FadeModuleBase {
public:
    using FadeModuleBase::InitializeAsync;
    Task<> InitializeAsync(int loginBonusId);
    // Completes when the player has tapped to leave the last sheet.
    Task<> ShowAsync(OrderedMap<int, Shared::Objects::LoginBonus> bonuses);

private:
    Task<> ShowSheetAsync(const LoginBonusMaster* bonus, int today);
    Task<> AwaitTapAsync();

    Wired<LoginCampaignBonusView> _view{this, "_view"};
    Wired<Button> _skipButton{this, "_skipButton"};
    Wired<CanvasGroup> _tapToNextCanvasGroup{this, "_tapToNextCanvasGroup"};
    Wired<ClipPlayer> _tapToNextAnimation{this, "_tapToNextAnimation"};
    Orvel::AutoCancellationTokenSource _skip;
};
