#pragma once

#include "core/Hook.h"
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

// The navigator: somebody who stands in the menus, greets the player and answers a tap. Screens share it through a
// module field. It is drawn at order 5, above the shared background and below the screen.
class CharacterModule : public FadeModuleBase {
public:
    struct LoadingCharacter {
        const CharacterMaster* Character = nullptr;
        int ClothId = 0;

        // By the character's id, for an update brings new rows.
        bool operator==(const LoadingCharacter& other) const;
    };
    using ChatCategory = std::optional<Live2DUIChatCategory>;

    // Whoever is held for a while shows the player their own page.
    static inline Hook<void(const CharacterMaster*)> Visit;

    // Done when the model is in place; its line goes on by itself. Who is there already only moves, and says nothing.
    // The latest show wins.
    Task<> ShowAsync(LoadingCharacter loadingCharacter, ChatCategory chatCategory, Live2DUIPosition position);
    // In the clothes of a favourite card, if there is one. 0 is anybody. Fails for a character who has no card.
    Task<> ShowAsync(int characterId, ChatCategory chatCategory, Live2DUIPosition position);
    Task<> ShowAsync(FavoriteCardSaveData::Candidate data, ChatCategory chatCategory, Live2DUIPosition position);
    // Keeps who is there, unless that is one of the café's two and they are to be replaced.
    Task<> ShowRandomAsync(Live2DUIPosition position, bool reloadSpecialCharacter);
    // Gives the task of the line.
    Task<Task<>> ShowLoginBonusAsync();
    // Ends a line that is under way, and without a token a show, too.
    Task<> HideAsync(std::optional<CancelToken> token = {});
    Task<> MoveAsync(Live2DUIPosition position, CancelToken token = {});

    // While a line is being typed it only completes that, unless the next is forced. Done when the line is typed and
    // voiced; the window closes later.
    Task<> TalkAsync(Live2DUIChatCategory chatCategory, bool forcePlayNext);
    Task<> HideMessageWindowAsync(CancelToken token = {});
    bool IsMessagePlaying() const { return _messageTween.IsRunning(); }

    // For a screen on which the model can be dragged and zoomed to call in every frame.
    void SwipeMove();
    void PinchScaleCharacter();
    void ResetCamera();
    // After the screen has turned.
    void RescaleCharacterSize();

    const std::optional<LoadingCharacter>& LoadedCharacter() const { return _loadedCharacter; }
    Ref<Live2DCharacter> GetLive2DCharacter() const;

private:
    static constexpr float StepSeconds = 0.2f;

    Task<> CreateAsync(LoadingCharacter loadingCharacter, CancelToken token);
    void TakeCameraAndButton();
    Task<> CloseWindowLaterAsync(CancelToken token);
    Ref<Node> Window() const;
    bool IsModelPressed() const;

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
    float _cameraInitPosY = 0; // local, as are all heights of the camera
    float _defaultOrthographicSize = 0;
    float _characterSwipeMovePreviousPosY = 0;
};
