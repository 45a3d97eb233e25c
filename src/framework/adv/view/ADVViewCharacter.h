#pragma once

#include "engine/graphics/Image.h"
#include "framework/adv/view/ADVViewObjectBase.h"

namespace Orvel::ADV {

struct ADVCharacterParam {
    std::string characterName;
    int bodyId = 1;
    std::string faceName = "通常";
};

// A character without an animated model: a picture of the body, with a picture of the face on top of it.
class ADVViewCharacter : public ADVViewObjectBase {
public:
    virtual std::string ImagePrefix() const { return "adv_chara_"; }
    // Shows the character with this body and face. When the tables have no id for the character's name, the pictures
    // stay as they are. Fails when the face or its position is unknown, or when there is no picture of the body.
    virtual Task<> InitializeAsync(ADVCharacterParam characterParam);

    bool IsThereBody() const { return _bodyImage->GetPicture() != nullptr; }
    bool IsThereFace() const { return _faceImage->GetPicture() != nullptr; }
    // Tells the character who is speaking. If `characterName` is its own name, the character moves to the front and is
    // shown at full brightness. Otherwise it is darkened. An empty name means that nobody speaks, and restores the full
    // brightness.
    void SetSpeackerBrightness(const std::string& characterName = {});

    Task<> FadeAsync(FadeType fadeType, float duration) override;
    // With `loop`, the task ends at once, but the shake goes on until another shake begins.
    Task<> ShakeAsync(float power, float duration, bool loop) override;

    int BodyId = 0;
    std::string FaceName;

private:
    Wired<Image> _bodyImage{this, "_bodyImage"};
    Wired<Image> _faceImage{this, "_faceImage"};
    Wired<Image[]> _partsList{this, "_partsList"};
    std::string _characterName;
    CancelSource _dimCanceller;
};

} // namespace Orvel::ADV
