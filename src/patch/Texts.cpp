#include "core/Language.h"
#include "patch/PatchManager.h"

// What the patcher says before the game's texts are there.

namespace {

struct PatchTexts {
    std::string_view strResourceDown;
    std::string_view strStoreUpdate;
    std::string_view strNetworkCheck;
    std::string_view strOK;
};

constexpr std::string_view StoreUpdate = "Redirecting to the store for the new update.";

// By eLanguage
constexpr PatchTexts Texts[LanguageCount] = {
    {"데이터 다운로드를 시작합니다.\n데이터 다운로드시 추가 사용료가 부과될수 있습니다.",
     "새로운 업데이트를 진행하기 위해 스토어로 이동합니다.",
     "네트워크 환경이 불안정합니다.\n 확인부탁드립니다.", "확인"},
    {"Starting mobile data download.\nAn additional charge may be incurred if you download using mobile "
     "data.",
     StoreUpdate, "Please reconnect with a stable network connection.", "OK"},
    {"開始下載數據\n下載數據時會發生附加使用費。", StoreUpdate, "請重新連至穩定的網路連線。", "確認"},
    {"开始下载数据\n\n下载数据时会发生附加使用费。", StoreUpdate, "请使用稳定的网络连接再试一次。", "确认"},
    {"データーダウンロードを開始します。\nデーターダウンロードの際は、追加料金が発生することがあります。",
     StoreUpdate, "円滑なネットワーク環境でリトライしてください。", "確認"},
    {"กำลังจะเริ่มดาวน์โหลดโดย 3G\nอาจต้องเสียค่าใช้จ่ายเพิ่มเติมเมื่อคุณดาวน์โหลดโดย 3G", StoreUpdate,
     "โปรดเชื่อมต่ออีกครั้งด้วยเครือข่ายที่เสถียร", "ตกลง"},
    {"Download dengan mobile data akan dimulai\nAnda mungkin akan dikenakan biaya tambahan jika mendownload "
     "menggunakan mobile data",
     StoreUpdate, "Mohon sambungkan kembali dengan koneksi jaringan yang stabil.", "OK"},
    {"Download mit mobilen Daten wird gestartet.\nDurch Nutzung mobiler Daten beim Download können "
     "Zusatzkosten entstehen.",
     "Weiterleitung zum Store, um das neue Update zu laden.",
     "Bitte erneut verbinden mit einem stabilen Netzwerk.", "OK"},
    {"La descarga con datos móviles va a comenzar.\nPueden aplicarse cargos adicionales al utilizar datos "
     "para la descarga.",
     "Dirígete a la tienda para descargar la nueva actualización", "Vuelve a conectarte a una red estable.",
     "Vale"},
    {"Téléchargement via les données mobiles va commencer.\nUn surcoût peut être facturé si vous téléchargez "
     "en utilisant les données mobiles.",
     "Retour au magasin pour la nouvelle mise à jour.",
     "Veuillez vous reconnecter avec une connexion stable.", "OK"},
    {"Inizierà lo scaricamento con i dati mobili.\nLo scaricamento con i dati mobili potrebbe comportare "
     "costi aggiuntivi.",
     "Reindirizzamento allo store per l'aggiornamento.",
     "Riconnettiti con una connessione stabile alla rete.", "OK"},
    {"Download via utilização de dados móveis será iniciado.\nPode haver cobrança adicional pelo download "
     "via utilização de dados móveis.",
     "Redirecionando para a loja para nova atualização.", "Restabeleça a conexão com uma rede estável.",
     "OK"},
    {"Tải với dữ liệu thuê bao di động bắt đầu.\nLưu ý bạn có thể phải trả thêm phí khi tải về qua mạng thuê "
     "bao di động",
     StoreUpdate, "Hãy kết nối lại với kết nối mạng ổn định.", "OK"},
};

const PatchTexts& Current() {
    auto at = static_cast<std::size_t>(CurLanguage);
    return Texts[at < std::size(Texts) ? at : static_cast<std::size_t>(eLanguage::EN)];
}

}

std::string_view PatchManager::KWResourceDown() { return Current().strResourceDown; }
std::string_view PatchManager::KWStoreUpdate() { return Current().strStoreUpdate; }
std::string_view PatchManager::KWNetworkCheck() { return Current().strNetworkCheck; }
std::string_view PatchManager::KWOK() { return Current().strOK; }
