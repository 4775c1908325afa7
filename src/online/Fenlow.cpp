#include "online/Fenlow.h"

#include "base/Constants.h"
#include "base/LocalRecords.h"
#include "base/Settings.h"
#include "base/Text.h"
#include "life/save/ReadTree.h"
#include "life/save/Variables.h"
#include "online/ConnectionUtil.h"
#include "stage/Http.h"

#include <openssl/evp.h>
#include <sodium.h>

#include <numeric>

namespace {

constexpr const char* RECORD = "Fenlow";
constexpr const char* NO_CONNECTION = "Error connecting to server.";

constexpr const char* USER_ID = "user_id";
constexpr const char* USER_HASH = "user_hash";
constexpr const char* SESSION_ID = "session_id";
constexpr const char* GAME_ID = "game_id";
constexpr const char* IS_AD_ID_SENT = "is_fb_app_user_id_sent";

std::string addressOf(const std::string& page)
{
    const bool isTrial = Constants::BUILD == Constants::BUILD_STAGING;
    return ConnectionUtil::serverAddress((isTrial ? "/tallyhub_dev/site/" : "/tallyhub/site/") + page);
}

Tree read(const Http::Reply& reply)
{
    return reply.result == Http::Reply::COMPLETED ? readTree(reply.body) : Tree{};
}

void post(const std::string& page, const std::string& type, const std::string& body,
    std::function<void(const Http::Reply&)> onReply)
{
    Http::send({.url = addressOf(page), .method = "POST", .headers = {{"Content-type", type}}, .body = body},
        std::move(onReply));
}

int nextNumber(const char* key, int first)
{
    const std::string last = recall(RECORD, key);
    const int next = last.empty() ? first : clampToInt(toNumber(last) + 1);
    remember(RECORD, key, std::to_string(next));
    return next;
}

void askForUserId()
{
    Http::send({.url = addressOf("create")}, [](const Http::Reply& reply) {
        const Tree user = read(reply);
        const std::string hash = loadVariable(user, "hash", std::string{});
        if (hash.empty() || !hasVariable(user, "uid"))
            return;
        // A number, or a text of digits.
        const Tree& uid = user["uid"];
        const double id = toNumber(uid.is_string() ? uid.get<std::string>() : uid.dump());
        if (std::isnan(id))
            return;
        remember(RECORD, USER_ID, std::to_string(clampToInt(id)));
        remember(RECORD, USER_HASH, hash);
        Fenlow::userIdReceivedSignal().dispatch();
    });
}

// RC4 and MD5 are what the server understands. They protect nothing: that is up
// to the connection.
std::string encrypt(std::string data, const std::string& key)
{
    std::array<unsigned char, 256> box;
    std::iota(box.begin(), box.end(), 0);
    for (int i = 0, j = 0; i < 256; ++i) {
        j = (j + box[i] + static_cast<unsigned char>(key[i % key.size()])) & 255;
        std::swap(box[i], box[j]);
    }
    int i = 0, j = 0;
    for (char& byte : data) {
        i = (i + 1) & 255;
        j = (j + box[i]) & 255;
        std::swap(box[i], box[j]);
        byte ^= char(box[(box[i] + box[j]) & 255]);
    }
    return data;
}

std::string digest(const std::string& text)
{
    std::array<unsigned char, EVP_MAX_MD_SIZE> bytes;
    unsigned size = 0;
    EVP_Digest(text.data(), text.size(), bytes.data(), &size, EVP_md5(), nullptr);
    std::string hex(2 * size + 1, '\0');
    return sodium_bin2hex(hex.data(), hex.size(), bytes.data(), size);
}

std::string base64(const std::string& data)
{
    std::string text(sodium_base64_encoded_len(data.size(), sodium_base64_VARIANT_ORIGINAL), '\0');
    return sodium_bin2base64(text.data(), text.size(), reinterpret_cast<const unsigned char*>(data.data()), data.size(),
        sodium_base64_VARIANT_ORIGINAL);
}

}

void Fenlow::startSession()
{
    nextNumber(SESSION_ID, 0);
    if (getUserId() >= 0)
        return;
    static const auto& waiting = *new Listener;
    if (ConnectionUtil::isConnected())
        askForUserId();
    else
        ConnectionUtil::connectedSignal().addOnce(&waiting, askForUserId);
}

int Fenlow::getUserId()
{
    const std::string id = recall(RECORD, USER_ID);
    return id.empty() ? -1 : clampToInt(toNumber(id));
}

Signal<>& Fenlow::userIdReceivedSignal()
{
    static auto& signal = *new Signal<>;
    return signal;
}

int Fenlow::getNewGameId()
{
    return nextNumber(GAME_ID, 1);
}

void Fenlow::sendEmail(const std::string& email, std::function<void(const std::string& error)> onAnswer)
{
    if (!ConnectionUtil::isConnected())
        return onAnswer(NO_CONNECTION);
    post("addEmail", "application/octet-stream", Tree{{"email", email}}.dump(), [onAnswer](const Http::Reply& reply) {
        const Tree answer = read(reply);
        const std::string error = loadVariable(answer, "error", std::string{});
        const bool isTaken = hasVariable(answer, "status") && answer["status"] == 0;
        onAnswer(isTaken ? "" : error.empty() ? NO_CONNECTION : error);
    });
}

void Fenlow::sendSavedGameData(const std::string& password, const std::string& save,
    std::function<void(bool isSent, const std::string& text)> onAnswer)
{
    const std::string form
        = Http::formBody({{"password", password}, {"user_id", std::to_string(getUserId())}, {"data", save}});
    post("sendSavedGameData", "application/x-www-form-urlencoded", form, [onAnswer](const Http::Reply& reply) {
        const bool isSent = reply.result == Http::Reply::COMPLETED;
        onAnswer(isSent, isSent ? reply.body : "Error");
    });
}

void Fenlow::sendFacebookCustomAudienceId(const std::string& advertisingId)
{
    const std::string hash = recall(RECORD, USER_HASH), id = std::to_string(getUserId());
    if (hash.empty() || !recall(RECORD, IS_AD_ID_SENT).empty())
        return;
    const Tree message{{"uid", getUserId()}, {"hash", hash}, {"app_user_id", advertisingId}};
    post("facebookCustomAudienceMobileAdID/" + id, "application/octet-stream", base64(encrypt(message.dump(), hash)),
        [](const Http::Reply& reply) {
            if (reply.result == Http::Reply::COMPLETED)
                remember(RECORD, IS_AD_ID_SENT, "true");
        });
}

std::string Fenlow::getMoneyToolsUrl()
{
    const std::string id = std::to_string(std::max(getUserId(), 0));
    return addressOf("moneyTools/" + id + "/" + digest(id + setting("MONEY_TOOLS_KEY")).substr(0, 16));
}

void Fenlow::clearSo()
{
    for (const char* key : {USER_ID, USER_HASH, SESSION_ID, GAME_ID, IS_AD_ID_SENT})
        remember(RECORD, key, "");
}
