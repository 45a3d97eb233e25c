#pragma once

#include "app/account/signin/SNSLoginManagerBase.h"

// Signs in with Twitter, always through the browser.
class TwitterLoginManager : public SNSLoginManagerBase {
public:
    Shared::Services::TransferType TransferType() const override;
};
