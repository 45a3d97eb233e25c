#pragma once

#include "engine/text/Label.h"

// Writes numbers into labels, and shows texts character by character. The tasks end when their label is destroyed.
class RichTextExtensions {
public:
    // Writes the number without commas, and without allocating memory. Decimals are cut off.
    static void SetInt(Ref<Label> text, int number) { text->SetNumber(number); }
    static void SetInt(Ref<Label> text, float number);
    static void SetCoinAmountWithIcon(Ref<Label> text, int amount);

    // Returns the number of characters, not counting tags.
    static int GetUpdatedCharacterCount(Ref<Label> text) { return text->Length(); }

    // Hides the text, and then shows its characters one after another. It stops after `showCharCount` characters. If
    // the task is cancelled, the characters that are already visible stay visible.
    static Task<> PlaySimpleShowWithIntervalTimeAsync(Ref<Label> text, float interval,
                                                      std::optional<int> showCharCount = {}, CancelToken token = {});
    static Task<> PlaySimpleShowWithTotalTimeAsync(Ref<Label> text, float totalTime,
                                                   std::optional<int> showCharCount = {}, CancelToken token = {});

    // Counts from `beforeNumber` to `number` within `duration` seconds. `digit` is the minimum number of digits. The
    // text is a little larger while it counts.
    static Task<> PlayRaiseDurationTimeAsync(Ref<Label> text, int number, int beforeNumber, float duration,
                                             int digit = 1, std::string prefix = {}, std::string postfix = {},
                                             bool playSe = true);
    // Like PlayRaiseDurationTimeAsync(), for an amount of items, which is written with commas.
    static Task<> PlayRaiseAmountAsync(Ref<Label> text, int amount, int formerAmount, float duration);
};
