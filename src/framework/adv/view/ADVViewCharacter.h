#pragma once

#include "engine/graphics/Image.h"
#include "framework/adv/view/ADVViewObjectBase.h"

namespace Orvel::ADV {

struct ADVCharacterParam {
    std::string characterName;
    int bodyId = 1;
    std::string faceName = "通常";
};

// A character that is a still body with a face laid over it.
class ADVViewCharacter : public ADVViewObjectBase {
public:
    virtual std::string ImagePrefix() const { return "adv_chara_"; }
    // A name without an id keeps the pictures. Fails for an unknown face or a missing body.
    virtual Task<> InitializeAsync(ADVCharacterParam characterParam);

    bool IsThereBody() const { return _bodyImage->GetPicture() != nullptr; }
    bool IsThereFace() const { return _faceImage->GetPicture() != nullptr; }
    // The speaker, or without a name everybody, steps to the front in full light; the others are dimmed.
    void SetSpeackerBrightness(const std::string& characterName = {});

    Task<> FadeAsync(FadeType fadeType, float duration) override;
    // A looping one is not waited for, and goes on until the next.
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
