#pragma once

#include "engine/canvas/CanvasGroup.h"
#include "engine/graphics/TextureImage.h"
#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "features/cards/illust/PremiumCardManager.h"
#include "features/navigator/FavoriteCardSaveData.h"

class CharacterModule;
class ClubBackgroundModule;

// The background of the home screen. The player can choose between a card, the card's character in front of the town,
// and the club. A swipe brings the next or the previous card or character. A tap hides the interface, so that the whole
// background can be seen.
class HomeBackgroundView : public TouchArea, public IPressHandler {
public:
    enum class Mode { Card, Live2D, Club };

    // Completes when the first background is ready. Parts that cannot be loaded are left out, so that home can open.
    Task<> InitializeAsync(Ref<CharacterModule> live2d);
    // Call this when home has opened. If the background shows a character, it greets the player.
    void OnFirstShow();

    void OnPointerUp(const PointerEvent& event) override;
    void OnPointerClick(const PointerEvent& event) override;

private:
    Task<> ShowAsync(bool isFirst);
    Task<> ShowCardAsync();
    Task<> ShowCharacterAsync(bool isFirst);
    Task<> ShowTownAsync();
    Task<> ShowClubAsync();
    Task<> FadeAsync(Ref<TextureImage> image, float alpha);
    Task<> HideInterfaceAsync();

    Wired<TextureImage> _cardImageBack{this, "_cardImageBack"};
    Wired<TextureImage> _cardImageFront{this, "_cardImageFront"};
    Wired<TextureImage> _live2dBackground{this, "_live2dBackground"};
    Wired<Node> _clubCamera{this, "_clubCamera"};
    Wired<Button> _toggleButton{this, "_toggleButton"}; // disabled while the background changes
    Wired<Label> _toggleButtonText{this, "_toggleButtonText"};
    Wired<CanvasGroup> _uiCanvasGroup{this, "_uiCanvasGroup"};

    std::vector<FavoriteCardSaveData::Candidate> _cards;
    int _cardIndex = 0;
    CardIllustSource _illustration;
    Ref<CharacterModule> _live2d;
    Ref<ClubBackgroundModule> _club;
    bool _isOpen = false;
};

// Contains the names of the modes that the player reads on `_toggleButton`.
const EnumTable& DescribeEnum(HomeBackgroundView::Mode);
