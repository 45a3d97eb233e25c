#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/tasks/CancelToken.h"

#include <vector>

class NewMemberAnimationModel;
class NewMemberLogoCard;
struct GachaMaster;

// Ends a gacha's announcement with its name, over all the cards that were shown.
class NewMemberLogoPerformance : public Component {
public:
    using Models = std::vector<std::shared_ptr<NewMemberAnimationModel>>;

    struct Face {
        // From the middle of the picture, as parts of its sides.
        float CenterX = 0;
        float HeadY = 0;
        Ref<Rect> Card;
    };

    Task<> PlayAsync(const GachaMaster* gacha, Models models, CancelToken token);
    // Brings each face as near to the middle of its strip as the picture still covers the strip.
    void FaceCentering(const std::vector<Face>& faces);

private:
    void AddCards(const Models& models);

    Wired<NewMemberLogoCard> _characterBase{this, "_characterBase"};
    Wired<Rect> _container{this, "_container"};
    Wired<TextureImage> _logo{this, "_logo"};
    Wired<ClipPlayer> _logoAnimation{this, "_logoAnimation"};
};
