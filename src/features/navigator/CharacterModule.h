#pragma once

#include "core/Hook.h"
#include "engine/input/Touch.h"
#include "engine/motion/Tween.h"
#include "features/navigator/FavoriteCardSaveData.h"
#include "framework/AutoCancellationTokenSource.h"
#include "framework/appbase/FadeModuleBase.h"
#include "master/characters/AppearanceMasters.h"

class HoldButton;
class Live2DCharacter;

namespace Engine {
class Camera;
class Canvas;
class Graphic;
class Label;
} // namespace Engine

enum class Live2DUIPosition { Center, Left, Right, MiddleLeft, MiddleRight };

// The navigator: a character who stands in the menus, greets the player, and says something when tapped. Screens share
// this module through a ModuleField. It is drawn at canvas order 5, above the shared background and below the screen.
class CharacterModule : public FadeModuleBase {
public:
    struct LoadingCharacter {
        const CharacterMaster* Character = nullptr;
        int ClothId = 0;

        // Compares the characters by their ids, because an update of the tables replaces the rows.
        bool operator==(const LoadingCharacter& other) const;
    };
    using ChatCategory = std::optional<Live2DUIChatCategory>;

    // Called when the player presses the character for a while. Opens the screen about this character.
    static inline Hook<void(const CharacterMaster*)> Visit;

    // Shows this character. Completes when the model is in place, while the character may still be speaking. If the
    // character is already there in the same clothes, they only move, and say nothing. If several calls overlap, only
    // the latest counts.
    Task<> ShowAsync(LoadingCharacter loadingCharacter, ChatCategory chatCategory, Live2DUIPosition position);
    // Shows this character in the clothes of one of their cards. If the player's favourites contain cards of this
    // character, one of these is chosen at random. With id 0, shows any of the favourites. Fails for a character who
    // has no card.
    Task<> ShowAsync(int characterId, ChatCategory chatCategory, Live2DUIPosition position);
    Task<> ShowAsync(FavoriteCardSaveData::Candidate data, ChatCategory chatCategory, Live2DUIPosition position);
    // Shows a random character if none is there yet. Otherwise the present character stays, and only moves to the new
    // position. With `reloadSpecialCharacter`, CharacterMaster::CafeMaster() and CafeStaff() do not stay, but are
    // replaced.
    Task<> ShowRandomAsync(Live2DUIPosition position, bool reloadSpecialCharacter);
    // Lets a random character greet the player at the login bonus. Completes when the character is there. The result is
    // another task, which completes when the character has finished speaking.
    Task<Task<>> ShowLoginBonusAsync();
    // Hides the character and ends their line. Without a token, also cancels a ShowAsync() that is still running.
    // ShowAsync() itself calls this function with a token, so that it does not cancel itself.
    Task<> HideAsync(std::optional<CancelToken> token = {});
    Task<> MoveAsync(Live2DUIPosition position, CancelToken token = {});

    // Lets the character say a line of this category. Completes when the line is typed and its voice has ended. The
    // window with the line closes a few seconds later. If the previous line is still being typed, shows the rest of
    // that line at once and says no new line, unless `forcePlayNext` is set.
    Task<> TalkAsync(Live2DUIChatCategory chatCategory, bool forcePlayNext);
    Task<> HideMessageWindowAsync(CancelToken token = {});
    bool IsMessagePlaying() const { return _messageTween.IsRunning(); }

    // SwipeMove() and PinchScaleCharacter() let the player move and zoom the model with their fingers. A screen that
    // offers this must call both functions in every frame.
    void SwipeMove();
    void PinchScaleCharacter();
    void ResetCamera();
    // Fits the character to the screen. Call it after the device has been turned between upright and landscape, and
    // after each ShowAsync() on an upright screen.
    void RescaleCharacterSize();

    const std::optional<LoadingCharacter>& LoadedCharacter() const { return _loadedCharacter; }
    Ref<Live2DCharacter> GetLive2DCharacter() const;

private:
    static constexpr float StepSeconds = 0.2f;

    Task<> CreateAsync(LoadingCharacter loadingCharacter, CancelToken token);
    void TakeCameraAndButton();
    Task<> CloseWindowLaterAsync(CancelToken token);
    Ref<Node> Window() const;
    std::vector<Touch> TouchesOnModel() const;

    Wired<Rect> _characterPanel{this, "_characterPanel"};
    Wired<Live2DCharacter> _character{this, "_character"};
    Wired<Label> _characterName{this, "_characterName"};
    Wired<Label> _characterNameSpelling{this, "_characterNameSpelling"};
    Wired<Graphic> _namePlate{this, "_namePlate"};
    Wired<Label> _message{this, "_message"};
    Wired<Canvas> _canvasScaler{this, "_canvasScaler"};

    std::optional<LoadingCharacter> _loadedCharacter;
    Orvel::AutoCancellationTokenSource _showCanceller;
    Orvel::AutoCancellationTokenSource _talkCanceller;
    Tween _messageTween;
    Tween _windowTween;

    Ref<HoldButton> _holdButton;
    Ref<Camera> _live2DCamera;
    float _cameraInitPosY = 0; // the initial height of the camera, in local coordinates
    float _defaultOrthographicSize = 0;
    float _characterSwipeMovePreviousPosY = 0;
};
