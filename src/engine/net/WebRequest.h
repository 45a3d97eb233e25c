#pragma once

#include "core/Bytes.h"
#include "engine/base/Ref.h"
#include "engine/net/Headers.h"
#include "engine/tasks/CancelToken.h"
#include "engine/tasks/Task.h"

namespace Engine {

// A GET or POST over http, https or file. Certificates are checked against the system's roots and our own.
struct WebRequest {
    std::string Url;
    Engine::Headers Headers;

    // With a body the request is a POST.
    std::optional<Bytes> Body;

    // Where a successful reply goes instead of into memory. The file appears only when it is complete.
    std::filesystem::path File;

    // Seconds for the whole request. With 0, only a server that has been silent for half a minute is given up.
    float TimeLimit = 0;

    // Called once per frame with 0..1.
    std::function<void(float)> OnProgress;

    // The request ends as cancelled with either of these.
    Ref<Engine::Owner> Owner = Engine::Owner::Program();
    CancelToken Token;
};

struct WebResponse {
    int Status = 0; // 0: there was no reply, or it broke off
    Bytes Body;
    std::string Error;        // empty when all went well
    Engine::Headers Headers;  // their names in lower case
    bool IsFileError = false; // the request's file could not be written

    bool Succeeded() const { return Error.empty(); }
};

// What goes wrong on the way, and an error status, are in the response and no exception.
Task<WebResponse> SendAsync(WebRequest request);

} // namespace Engine
