#pragma once

#include "core/Bytes.h"
#include "engine/base/Ref.h"
#include "engine/net/Headers.h"
#include "engine/tasks/CancelToken.h"
#include "engine/tasks/Task.h"

namespace Engine {

// A GET or POST request over http, https or file. The server's certificate is checked against the system's root
// certificates and our own.
struct WebRequest {
    std::string Url;
    Engine::Headers Headers;

    // With a body the request is a POST.
    std::optional<Bytes> Body;

    // If set, a successful reply is written to this file, and not to WebResponse::Body. The file is created or replaced
    // only when the reply is complete.
    std::filesystem::path File;

    // The longest time that the whole request may take, in seconds. At 0 there is no such limit, and the request fails
    // only after the server has been silent for half a minute.
    float TimeLimit = 0;

    // Called once per frame with the share of the reply that has arrived, from 0 to 1.
    std::function<void(float)> OnProgress;

    // The request is cancelled when its owner is destroyed or its token is cancelled.
    Ref<Engine::Owner> Owner = Engine::Owner::Program();
    CancelToken Token;
};

struct WebResponse {
    int Status = 0; // 0 when there was no complete reply, or when it could not be stored
    Bytes Body;
    std::string Error;        // empty when all went well
    Engine::Headers Headers;  // the names are in lower case
    bool IsFileError = false; // the reply could not be written to WebRequest::File

    bool Succeeded() const { return Error.empty(); }
};

// A transfer that fails, or a reply with an error status, does not throw: WebResponse::Error tells what went wrong.
Task<WebResponse> SendAsync(WebRequest request);

} // namespace Engine
