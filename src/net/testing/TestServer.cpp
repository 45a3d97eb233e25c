#include "net/testing/TestServer.h"

#include "core/Log.h"
#include "core/Places.h"
#include "core/Strings.h"
#include "engine/canvas/Canvas.h"
#include "engine/layout/Layouts.h"
#include "framework/scene/DebugServer.h"
#include "net/InitServer.h"
#include "net/filters/ConnectingDisplayFilter.h"
#include "shared/resources/PublishedRevision.h"

void TestServer::IgnoreMissingPictures()
{
    Log::SetSink([former = Log::SetSink({})](LogLevel level, std::string_view line) {
        const bool namesPicture = line.ends_with(".png") || line.ends_with(".jpg");
        const bool lacksPicture = line.starts_with("MultiAssetLoader:ファイルが見つからない ") && namesPicture;
        const bool lacksFigure = line.starts_with("The figure's picture is missing: ");
        const bool lacksBackground = (line.starts_with("The background ") && line.ends_with(": missing"))
                                     || line.starts_with("指定された背景を取得できませんでした");
        if (!lacksPicture && !lacksFigure && !lacksBackground)
            former(level, line);
    });
}

TestServer::TestServer() : TestServer(Orvel::AssetManagement::PublishedRevision::TestFolder()) {}

TestServer::TestServer(std::filesystem::path resources)
    : ServerProcess({.DataFolder = Places::Data(), .Resources = std::move(resources), .Developer = true})
{
    IgnoreMissingPictures();
    DebugServer::Tell = [this](const std::string& command) { return Command(command); };
    InitServer::SetAddress(Address());
    if (!Canvas::Named(ConnectingDisplayFilter::CanvasName))
        Instantiate(Layouts::Load(ConnectingDisplayFilter::CanvasName));
}

std::vector<std::string> TestServer::TakeCalls() const
{
    std::vector<std::string> paths = Split(Command("calls"), '\n');
    std::erase(paths, "");
    return paths;
}
