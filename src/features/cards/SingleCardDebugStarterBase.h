#pragma once

#include "features/cards/ISingleCardPresenter.h"
#include "features/cards/OwnedCards.h"
#include "framework/scene/DebugStarterBase.h"
#include "shared/Player.h"

template <class T> class SingleCardDebugStarterBase : public DebugStarterBase<T> {
protected:
    virtual bool IsValid(const Shared::Objects::Card&) const { return true; }

    Task<> InitializeAsync(Ref<T> screen) override
    {
        for (const auto& card : OwnedCards())
            if (IsValid(*card))
                return static_cast<ISingleCardPresenter&>(*screen).InitializeAsync(card);
        throw std::runtime_error("The test account has no card that can be shown on " + Type::Of<T>().Name());
    }
};
