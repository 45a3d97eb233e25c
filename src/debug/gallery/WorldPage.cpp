#include "engine/app/Clock.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/TextureImage.h"
#include "engine/graphics/particles/Particles.h"
#include "engine/graphics/world/Camera.h"
#include "engine/widgets/Button.h"

// The gallery page for particles, and for a camera that renders a few sprites into a texture.
class WorldPage : public Component {
protected:
    void OnWake() override
    {
        _camera->SetTarget(std::make_shared<RenderTexture>(640, 800));
        _view->SetTexture(_camera->Target());
        _burstButton->OnClick.Add(this, [this] { _burst->Emit(28); });
    }

    void Update() override
    {
        _carousel->GetRect()->SetAngles({0, 40 * float(Clock::SceneTime()), 0});
        for (const Ref<Node>& rider : _riders)
            rider->GetRect()->SetWorldRotation({});
    }

private:
    Wired<Particles> _burst{this, "_burst"};
    Wired<Button> _burstButton{this, "_burstButton"};
    Wired<Camera> _camera{this, "_camera"};
    Wired<TextureImage> _view{this, "_view"};
    Wired<Node> _carousel{this, "_carousel"};
    Wired<Node[]> _riders{this, "_riders"};
};

REGISTER_COMPONENT(WorldPage);
