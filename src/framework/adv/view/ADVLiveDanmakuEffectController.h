#pragma once

#include "core/Random.h"
#include "framework/adv/view/ADVEffectController.h"
#include "framework/adv/view/ADVLiveDanmakuCommentView.h"
#include "ui/pools/RingBuffer.h"

namespace Orvel::ADV {

// Shows the comments of listeners during a live stream, one after the other, until HideAsync() is called.
class ADVLiveDanmakuEffectController : public ADVEffectController {
public:
    static constexpr int ViewCount = 15;

    // Returns all items one by one in a random order, then all of them again in a new order.
    template <class T> class Picker {
    public:
        explicit Picker(std::vector<T> items) : _items(std::move(items)) {}

        T Get()
        {
            if (_items.empty())
                return T();
            if (_itemQueue == 0) {
                Random::Shared().Shuffle(_items);
                _itemQueue = _items.size();
            }
            return _items[_items.size() - _itemQueue--];
        }

    private:
        std::vector<T> _items;
        std::size_t _itemQueue = 0; // how many items are left until the next shuffle
    };

    // The task ends only when the effect is hidden or shown again. So a script must not set 終了待ち, which waits for
    // this task: the script would never go on.
    Task<> ShowAsync(float fadeTime) override;
    Task<> HideAsync(float fadeTime) override;

private:
    Task<> StreamAsync(CancelToken token);

    Wired<ADVLiveDanmakuCommentView> _commentViewBase{this, "_commentViewBase"};
    Wired<Node> _commentContainer{this, "_commentContainer"};
    Setting<Ref<ADVLiveDanmakuFontSetting>> _commentTextFontSetting{this, "_commentTextFontSetting"};
    // The path of a text file with one comment in each line.
    Setting<std::string> _commentText{this, "_commentText"};
    Setting<std::vector<std::shared_ptr<Picture>>> _icons{this, "_icons"};
    Setting<float> _minCommentTime{this, "_minCommentTime", 0.5f};
    Setting<float> _maxCommentTime{this, "_maxCommentTime", 1.0f};

    std::optional<RingBuffer<ADVLiveDanmakuCommentView>> _commentViewBuffer;
    CancelSource _stream;
};

} // namespace Orvel::ADV
