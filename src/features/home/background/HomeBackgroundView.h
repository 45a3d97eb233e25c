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

// What lies behind home, as the player likes it: a card, its person in the town, or the club. A swipe brings the next
// card or person; a tap takes the interface away, so that the player can look.
class HomeBackgroundView : public TouchArea, public IPressHandler {
public:
    enum class Mode { Card, Live2D, Club };

    // Done when the first picture is there. What cannot be had is left out: home must open all the same.
    Task<> InitializeAsync(Ref<CharacterModule> live2d);
    // When home has opened: the navigator says hello.
    void OnFirstShow();

    void OnPointerUp(const PointerEvent& event) override;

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
    Wired<Button> _toggleButton{this, "_toggleButton"}; // rests while the background changes
    Wired<Label> _toggleButtonText{this, "_toggleButtonText"};
    Wired<CanvasGroup> _uiCanvasGroup{this, "_uiCanvasGroup"};

    std::vector<FavoriteCardSaveData::Candidate> _cards;
    int _cardIndex = 0;
    CardIllustSource _illustration;
    Ref<CharacterModule> _live2d;
    Ref<ClubBackgroundModule> _club;
    bool _isOpen = false;
};

// Its names are those on the button.
const EnumTable& DescribeEnum(HomeBackgroundView::Mode);
