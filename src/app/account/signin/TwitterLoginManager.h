#pragma once

#include "app/account/signin/SNSLoginManagerBase.h"

// Always signs in through the browser.
class TwitterLoginManager : public SNSLoginManagerBase {
public:
    Shared::Services::TransferType TransferType() const override;
};
