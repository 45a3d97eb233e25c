#pragma once

#include "assets/sound/OutgameSE.h"
#include "engine/scene/Operation.h"
#include "engine/streams/Subject.h"

// Handles the events Invoke, PlaySE and SetDisable of the clips and timelines that play on its node.
class AnimationEventReceiver : public Component {
public:
    Stream<std::string> OnTrigger() const { return _subject; }

    void Invoke(const std::string& data) const { _subject.Emit(data); }
    void PlaySE(OutgameSE se) const;
    void SetDisable() const { SetActive(false); }

private:
    Subject<std::string> _subject;

    Operation _invoke{this, "Invoke", [this](const std::string& data) { Invoke(data); }};
    Operation _playSE{this, "PlaySE", [this](const std::string& se) { PlaySE(ParsedSetting<OutgameSE>(se)); }};
    Operation _setDisable{this, "SetDisable", [this] { SetDisable(); }};
};
