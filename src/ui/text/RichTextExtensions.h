#pragma once

#include "engine/text/Label.h"

// Numbers in labels, and texts that appear bit by bit. The tasks end with their label.
class RichTextExtensions {
public:
    // Plain decimals; they allocate nothing. A fraction is dropped.
    static void SetInt(Ref<Label> text, int number) { text->SetNumber(number); }
    static void SetInt(Ref<Label> text, float number);
    static void SetCoinAmountWithIcon(Ref<Label> text, int amount);

    // Tags do not count.
    static int GetUpdatedCharacterCount(Ref<Label> text) { return text->Length(); }

    // Hides the text and shows one character after the other, all of them unless a count is given. Cancelled, it keeps
    // those that it has shown.
    static Task<> PlaySimpleShowWithIntervalTimeAsync(Ref<Label> text, float interval,
                                                      std::optional<int> showCharCount = {}, CancelToken token = {});
    static Task<> PlaySimpleShowWithTotalTimeAsync(Ref<Label> text, float totalTime,
                                                   std::optional<int> showCharCount = {}, CancelToken token = {});

    // Counts from `beforeNumber` to `number`, with at least `digit` digits, and swells on the way.
    static Task<> PlayRaiseDurationTimeAsync(Ref<Label> text, int number, int beforeNumber, float duration,
                                             int digit = 1, std::string prefix = {}, std::string postfix = {},
                                             bool playSe = true);
    // The same for an amount of items, which has commas.
    static Task<> PlayRaiseAmountAsync(Ref<Label> text, int amount, int formerAmount, float duration);
};
