#pragma once

class CameraAdjuster;
struct ChartLessonMaster;

namespace Engine {
class CanvasGroup;
class Label;
class Texture;
class TextureImage;
} // namespace Engine

// Shows the texts and pictures of a chart's lesson. Each page of the lesson appears at a certain bar of the song. A
// page without a text hides the view.
class LiveLessonManager : public Component {
public:
    Task<> InitializeAsync(int chartId);
    // Shows the next page of the lesson if the song has reached the bar at which this page begins. Each call shows at
    // most one page.
    void UpdateView(int measureIndex);

protected:
    // Hides the view while the live is paused. Otherwise the lesson would be visible behind the settings.
    void Update() override;

private:
    struct Page {
        const ChartLessonMaster* Row;
        std::vector<std::shared_ptr<Texture>> Pictures; // the textures for `_images`; null if a place stays empty
    };

    static Task<Page> LoadPageAsync(const ChartLessonMaster* row);
    void Show(const Page& page);

    // Set in LiveMain.xml, because the camera is not part of LiveLessonManager.xml.
    Wired<CameraAdjuster> _cameraAdjuster{this, "_cameraAdjuster", Optional};
    // The parts of the DJ's desk that can be highlighted. A part is highlighted while the lesson shows the picture
    // whose name is at the same index in _highlightPictures.
    Wired<Node[]> _highlights{this, "_highlights", Optional};
    Setting<std::vector<std::string>> _highlightPictures{this, "_highlightPictures"};
    Wired<CanvasGroup> _group{this, "_group"};
    Wired<Label> _text{this, "_text"};
    Wired<TextureImage[]> _images{this, "_images"};
    std::deque<Page> _pages;
};
