#pragma once

#include "engine/graphics/Image.h"
#include "engine/text/Label.h"
#include "features/cards/decks/DeckPowerGauge.h"
#include "shared/objects/Deck.h"

class CardIcon;
class DeckEventView;
class EventSpecificSelectView;
class DeckPowerView;

// Shows the slots of one deck, the deck's power, and the characters and the attribute that get a bonus in the current
// event.
class DeckView : public Component {
public:
    // The icon that was tapped, and the index of its slot.
    using Tap = std::pair<Ref<CardIcon>, int>;

    // Delivers only taps on unlocked slots. A tap on a locked slot tells the player when it will be unlocked.
    const Stream<Tap>& OnTapCardIcon() const { return _onTapCardIcon; }

    // Call Initialize() and InitializeGauge() only once. `parameterBonusMaster` is the raid boss, or the set list of a
    // medley event, for which the deck gets a bonus. It may be null.
    void Initialize(bool isOwnDeck, std::shared_ptr<Shared::Objects::IParameterCalculable> calculateData,
                    bool showEventParameterBonus, const IParameterBonusMaster* parameterBonusMaster);
    void InitializeGauge(float maxValue, const DeckPowerGauge::Marks& marks);

    void ShowDeck(const Shared::Objects::Deck& deck);

    Ref<DeckPowerView> PowerView() const { return _powerView; }

private:
    void OfferTargets();
    void ShowSlot(int slot, int cardId);
    void ShowPower();
    void ShowBonusLabels();
    Task<> TapAsync(int slot);

    Wired<CardIcon[]> _cardIcons{this, "_cardIcons"};
    Wired<Image[]> _emptyIcons{this, "_emptyIcons"};
    Setting<std::shared_ptr<Picture>> _emptySprite{this, "_emptySprite"};
    Setting<std::shared_ptr<Picture>> _lockedSprite{this, "_lockedSprite"};
    Wired<DeckEventView> _eventView{this, "_eventView"};
    Wired<DeckPowerView> _powerView{this, "_powerView"};
    Setting<bool> _showWithoutEvent{this, "_showWithoutEvent"};
    Wired<DeckPowerGauge> _gaugeView{this, "_gaugeView", Optional};
    Wired<Node[]> _eventBonusObjects{this, "_eventBonusObjects", Optional};
    Wired<Node[]> _otherBonusObjects{this, "_otherBonusObjects", Optional};
    Wired<Label[]> _otherBonusLabels{this, "_otherBonusLabels", Optional};

    Wired<EventSpecificSelectView[]> _eventSpecificSelectViews{this, "_eventSpecificSelectViews",
                                                               Optional}; // indexed by EventType

    Subject<Tap> _onTapCardIcon;
    Shared::Objects::Deck _deck;
    bool _isOwnDeck = false;
    std::shared_ptr<Shared::Objects::IParameterCalculable> _calculateData;
    const EventSpecificBonusMaster* _eventBonus = nullptr;
    const IParameterBonusMaster* _parameterBonusMaster = nullptr;
    bool _showEventParameterBonus = false;
    bool _hasEventBonus = false;
    int _maxNumber = 0; // how many slots are unlocked
};
