#include "ui/text/RichTextSimpleShow.h"

#include "ui/text/RichTextExtensions.h"

REGISTER_COMPONENT(RichTextSimpleShow);

const EnumTable& DescribeEnum(RichTextSimpleShow::AnimationType)
{
    using enum RichTextSimpleShow::AnimationType;
    static const EnumTable table{{TotalTime, "TotalTime"}, {CharIntervalTime, "CharIntervalTime"}};
    return table;
}

Task<> RichTextSimpleShow::PlayAsync()
{
    if (!HasText())
        co_return;
    const CancelToken token = _source.Renew();
    co_await RevealAsync(token);
    while (_loop) {
        // The delay must not be 0. If the texts are empty, it is the only thing that takes time, and the loop would
        // never return.
        co_await Delay(std::max(*_loopIntervalTime, 0.001f), TimeBase::Game, token);
        co_await RevealAsync(token);
    }
}

void RichTextSimpleShow::OnActive()
{
    if (_playOnEnable)
        PlayAsync().Forget();
}

Task<> RichTextSimpleShow::RevealAsync(const CancelToken& token)
{
    std::vector<Task<>> reveals;
    for (const Ref<Label>& text : _texts) {
        if (_type == AnimationType::TotalTime)
            reveals.push_back(RichTextExtensions::PlaySimpleShowWithTotalTimeAsync(text, _totalTime, {}, token));
        else if (_type == AnimationType::CharIntervalTime)
            reveals.push_back(
                RichTextExtensions::PlaySimpleShowWithIntervalTimeAsync(text, _charIntervalTime, {}, token));
    }
    return WhenAll(std::move(reveals));
}
