#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "shared/services/EventData.h"

class BingoBallContainer;
class BingoSquare;
class CharacterVoicePlayer;
class RewardIcon;
struct BingoCardMaster;
struct BingoDraw;
struct EventMaster;

// Shows a bingo card, and plays the animation of a draw on it. The server has already decided which balls are drawn.
class BingoCard : public Component {
public:
    // Shows the card, and these balls with their numbers still hidden. PlayLotteryAnimationAsync() reveals the numbers.
    Task<> RenderAsync(Shared::Services::BingoModel model, Bytes balls = {});
    // Plays the animation on the card that was shown by the last RenderAsync(). The skip button does not end the whole
    // animation, but only its current step.
    Task<> PlayLotteryAnimationAsync(const EventMaster* event, BingoDraw draw);

    void ClearCardNumbers();

protected:
    void OnWake() override;

private:
    using Clips = std::vector<Ref<ClipPlayer>>;

    void RenderBonusHeader(const BingoCardMaster* phase, int cardNumber);
    void RenderCompleteReward(const BingoCardMaster* phase, int cardNumber);
    void UpdateRemainingBallNum(int count);

    Task<> PrepareCharacterAsync(const EventMaster* event, bool isGlad);
    Task<> OpenBallsAsync(BingoDraw draw);
    Task<> CelebrateLinesAsync(std::vector<int> lines);
    Task<> CelebrateReachAsync(BingoDraw draw);
    Task<> PlayStepAsync(Clips clips);

    Wired<Label> _bingoCardNumText{this, "_bingoCardNumText"};
    Wired<TextureImage> _bingoCardImage{this, "_bingoCardImage"};
    Wired<Node> _bonusCardHeader{this, "_bonusCardHeader"};
    // In both of the next two lists, the first entry is for phases with several bonus cards, and the second for phases
    // with only one.
    Wired<Node[]> _bonusCardHeaderImages{this, "_bonusCardHeaderImages"};
    Setting<std::vector<Color>> _bonusCardHeaderTextColors{this, "_bonusCardHeaderTextColors"};
    Wired<Label> _bonusCardHeaderText{this, "_bonusCardHeaderText"};
    Wired<Label> _bingoBallRemaining{this, "_bingoBallRemaining"};
    Wired<RewardIcon> _completeRewardIcon{this, "_completeRewardIcon"};
    Wired<Label> _completeRewardCardText{this, "_completeRewardCardText"};
    Wired<Label> _completeRewardNameText{this, "_completeRewardNameText"};
    Wired<Label> _completeRewardNumText{this, "_completeRewardNumText"};
    WiredList<BingoSquare> _squares{this, "_squares"};
    WiredList<ClipPlayer> _bingoEffects{this, "_bingoEffects"};
    Wired<ClipPlayer> _bingoAnimation{this, "_bingoAnimation"};
    Wired<Label> _bingoCountText{this, "_bingoCountText"};
    Wired<ClipPlayer> _reachAnimation{this, "_reachAnimation"};
    Wired<Label> _reachCountText{this, "_reachCountText"};
    Wired<BingoBallContainer> _ballContainer{this, "_ballContainer"};
    Wired<TextureImage> _sdCharacter{this, "_sdCharacter"};
    Wired<ClipPlayer> _characterAnimation{this, "_characterAnimation"};
    Wired<Button> _animationSkipButton{this, "_animationSkipButton"};

    std::shared_ptr<CharacterVoicePlayer> _voicePlayer;
    int _remainingBalls = 0;
    bool _isStepSkipped = false;
};
