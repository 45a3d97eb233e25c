#include "framework/adv/ADVPlayParams.h"
#include "framework/adv/script/ADVCommandBase.h"

namespace Orvel::ADV {

// The commands that wait, or write a text to the log.
namespace {

class ADVCommandWait : public ADVCommandBase {
    void DeclareParameters(ADVCommandParams& params) override { params.Required(Positional, &_duration); }

    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log("待　コマンドを実行");
        return Delay(AtViewSpeed(_duration), PlayToken());
    }

    float _duration = 0;
};
REGISTER_ADV_COMMAND(ADVCommandWait, "待");

class ADVCommandDebug : public ADVCommandBase {
    void DeclareParameters(ADVCommandParams& params) override { params.Required(Positional, &_str); }

    Task<> DoCommandAsync() override
    {
        ADVDebugLog::Log(_str);
        return {};
    }

    std::string _str;
};
REGISTER_ADV_COMMAND(ADVCommandDebug, "Debug");

} // namespace

} // namespace Orvel::ADV
