#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/tasks/CancelToken.h"

#include <vector>

class NewMemberAnimationModel;
class NewMemberLogoCard;
struct GachaMaster;

// The last part of the animation that announces a gacha: shows the gacha's logo in front of all the cards that were
// announced.
class NewMemberLogoPerformance : public Component {
public:
    using Models = std::vector<std::shared_ptr<NewMemberAnimationModel>>;

    struct Face {
        // The position of the face, measured from the centre of the picture, as fractions of the picture's width and
        // height.
        float CenterX = 0;
        float HeadY = 0;
        Ref<Rect> Card;
    };

    Task<> PlayAsync(const GachaMaster* gacha, Models models, CancelToken token);
    // Places the pictures side by side, each in a strip of its own. Each face comes as close to the centre of its strip
    // as is possible while the picture still covers the whole strip.
    void FaceCentering(const std::vector<Face>& faces);

private:
    void AddCards(const Models& models);

    Wired<NewMemberLogoCard> _characterBase{this, "_characterBase"};
    Wired<Rect> _container{this, "_container"};
    Wired<TextureImage> _logo{this, "_logo"};
    Wired<ClipPlayer> _logoAnimation{this, "_logoAnimation"};
};
