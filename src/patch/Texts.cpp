/*
 * Keeps the patcher's own words as a constant table, one row for each language, and hands them out
 * through the KW methods of PatchManager. Each call looks up the row by CurLanguage anew, so a
 * change of language shows with the next call, while a text fetched earlier stays in the old one.
 * The views point to string literals and remain valid as long as the program runs, which lets
 * PatchManager keep one in m_Question across its tasks.
 */
#include "core/Language.h"
#include "patch/PatchManager.h"

// What the patcher says before the game's texts are there.

namespace {

// The rows below are filled by position, so the order of these members is the order of the strings
// in each row. As they share one type, two swapped strings still compile and merely show the wrong
// text. A new member belongs at the end or needs its string at the same place in each row; one
// left out at the end of a row becomes an empty text.
struct PatchTexts {
    std::string_view strResourceDown;
    std::string_view strStoreUpdate;
    std::string_view strNetworkCheck;
    std::string_view strNoRoom;
    std::string_view strUnreadable;
    std::string_view strOK;
    std::string_view strLoading; // empty where each step has its own words
    std::string_view strOnlyOnce;
};

// Stands in seven rows that have no translation of this sentence, the English one among them, so a
// change here shows in seven languages.
constexpr std::string_view StoreUpdate = "Redirecting to the store for the new update.";

// By eLanguage
constexpr PatchTexts Texts[LanguageCount] = {
    {"데이터 다운로드를 시작합니다.\n데이터 다운로드시 추가 사용료가 부과될수 있습니다.",
     "새로운 업데이트를 진행하기 위해 스토어로 이동합니다.",
     "네트워크 환경이 불안정합니다.\n 확인부탁드립니다.",
     "저장 공간이 부족합니다.\n공간을 확보한 뒤 다시 시도해 주세요.",
     "기기에 저장된 게임 정보를 읽을 수 없습니다.\n기기를 다시 시작한 뒤 다시 시도해 주세요.", "확인", "",
     "리소스를 다운로드 시작합니다.\n다운로드는 처음 설치시 1회만 진행하게 됩니다."},
    {"Starting mobile data download.\nAn additional charge may be incurred if you download using mobile "
     "data.",
     StoreUpdate, "Please reconnect with a stable network connection.",
     "There is no room left on your device.\nPlease free some storage and try again.",
     "What the game has saved on your device can't be read right now.\nPlease restart the device and try "
     "again.",
     "OK", "Fetching the game …", "This is only needed after installing or updating."},
    {"開始下載數據\n下載數據時會發生附加使用費。", StoreUpdate, "請重新連至穩定的網路連線。",
     "裝置的儲存空間不足。\n請清出空間後再試一次。",
     "目前無法讀取裝置上儲存的遊戲資料。\n請重新啟動裝置後再試一次。", "確認", "正在載入遊戲……",
     "僅在安裝或更新後需要下載。"},
    {"开始下载数据\n\n下载数据时会发生附加使用费。", StoreUpdate, "请使用稳定的网络连接再试一次。",
     "设备的存储空间不足。\n请清理空间后再试一次。",
     "目前无法读取设备上保存的游戏数据。\n请重启设备后再试一次。", "确认", "正在加载游戏……",
     "仅在安装或更新后需要下载。"},
    {"データーダウンロードを開始します。\nデーターダウンロードの際は、追加料金が発生することがあります。",
     StoreUpdate, "円滑なネットワーク環境でリトライしてください。",
     "端末の空き容量が足りません。\n容量を空けてから、もう一度お試しください。",
     "端末に保存されたゲームの情報を読み込めません。\n端末を再起動してから、もう一度お試しください。", "確認",
     "ゲームを読み込んでいます…", "ダウンロードはインストール後または更新後のみ必要です。"},
    {"กำลังจะเริ่มดาวน์โหลดโดย 3G\nอาจต้องเสียค่าใช้จ่ายเพิ่มเติมเมื่อคุณดาวน์โหลดโดย 3G", StoreUpdate,
     "โปรดเชื่อมต่ออีกครั้งด้วยเครือข่ายที่เสถียร", "พื้นที่จัดเก็บในเครื่องเต็ม\nโปรดเพิ่มพื้นที่ว่างแล้วลองอีกครั้ง",
     "ขณะนี้ไม่สามารถอ่านข้อมูลเกมที่บันทึกไว้ในเครื่องได้\nโปรดรีสตาร์ทเครื่องแล้วลองอีกครั้ง", "ตกลง", "กำลังโหลดเกม…",
     "ต้องดาวน์โหลดเฉพาะหลังติดตั้งหรืออัปเดตเท่านั้น"},
    {"Download dengan mobile data akan dimulai\nAnda mungkin akan dikenakan biaya tambahan jika mendownload "
     "menggunakan mobile data",
     StoreUpdate, "Mohon sambungkan kembali dengan koneksi jaringan yang stabil.",
     "Ruang penyimpanan perangkat penuh.\nKosongkan sebagian ruang, lalu coba lagi.",
     "Data game yang tersimpan di perangkat tidak dapat dibaca saat ini.\nMulai ulang perangkat, lalu coba "
     "lagi.",
     "OK", "Memuat game …", "Ini hanya diperlukan setelah pemasangan atau pembaruan."},
    {"Download mit mobilen Daten wird gestartet.\nDurch Nutzung mobiler Daten beim Download können "
     "Zusatzkosten entstehen.",
     "Weiterleitung zum Store, um das neue Update zu laden.",
     "Bitte erneut verbinden mit einem stabilen Netzwerk.",
     "Auf deinem Gerät ist kein Platz mehr.\nBitte gib Speicher frei und versuch es noch einmal.",
     "Was das Spiel auf deinem Gerät gespeichert hat, ist gerade nicht lesbar.\nBitte starte das Gerät neu "
     "und versuch es noch einmal.",
     "OK", "Das Spiel wird geladen …", "Das ist nur nach der Installation oder einem Update nötig."},
    {"La descarga con datos móviles va a comenzar.\nPueden aplicarse cargos adicionales al utilizar datos "
     "para la descarga.",
     "Dirígete a la tienda para descargar la nueva actualización", "Vuelve a conectarte a una red estable.",
     "No queda espacio en tu dispositivo.\nLibera espacio y vuelve a intentarlo.",
     "Ahora no se puede leer lo que el juego ha guardado en tu dispositivo.\nReinícialo y vuelve a "
     "intentarlo.",
     "Vale", "Cargando el juego…", "Solo hace falta después de instalar o actualizar."},
    {"Téléchargement via les données mobiles va commencer.\nUn surcoût peut être facturé si vous téléchargez "
     "en utilisant les données mobiles.",
     "Retour au magasin pour la nouvelle mise à jour.",
     "Veuillez vous reconnecter avec une connexion stable.",
     "Il n'y a plus de place sur votre appareil.\nLibérez de l'espace, puis réessayez.",
     "Les données du jeu enregistrées sur votre appareil sont illisibles pour le moment.\nRedémarrez "
     "l'appareil, puis réessayez.",
     "OK", "Chargement du jeu…", "C'est nécessaire uniquement après l'installation ou une mise à jour."},
    {"Inizierà lo scaricamento con i dati mobili.\nLo scaricamento con i dati mobili potrebbe comportare "
     "costi aggiuntivi.",
     "Reindirizzamento allo store per l'aggiornamento.",
     "Riconnettiti con una connessione stabile alla rete.",
     "Lo spazio sul dispositivo è esaurito.\nLibera spazio e riprova.",
     "Al momento non è possibile leggere i dati di gioco salvati sul dispositivo.\nRiavvia il dispositivo e "
     "riprova.",
     "OK", "Caricamento del gioco…", "È necessario solo dopo l'installazione o un aggiornamento."},
    {"Download via utilização de dados móveis será iniciado.\nPode haver cobrança adicional pelo download "
     "via utilização de dados móveis.",
     "Redirecionando para a loja para nova atualização.", "Restabeleça a conexão com uma rede estável.",
     "Não há mais espaço no seu aparelho.\nLibere espaço e tente novamente.",
     "Não é possível ler agora os dados do jogo salvos no seu aparelho.\nReinicie o aparelho e tente "
     "novamente.",
     "OK", "Carregando o jogo…", "Isso só é necessário após a instalação ou uma atualização."},
    {"Tải với dữ liệu thuê bao di động bắt đầu.\nLưu ý bạn có thể phải trả thêm phí khi tải về qua mạng thuê "
     "bao di động",
     StoreUpdate, "Hãy kết nối lại với kết nối mạng ổn định.",
     "Thiết bị đã hết dung lượng trống.\nHãy giải phóng bộ nhớ rồi thử lại.",
     "Hiện không thể đọc dữ liệu trò chơi đã lưu trên thiết bị.\nHãy khởi động lại thiết bị rồi thử lại.",
     "OK", "Đang tải trò chơi…", "Chỉ cần tải sau khi cài đặt hoặc cập nhật."},
};

// The cast makes a negative value huge, so the one comparison catches both ends: -1 and
// LanguageCount both fall back to the English row. A language within the range whose row is
// missing gets no such help. Its texts would be empty, and PatchManager::Run takes an empty
// question for none, so the run would stop without a word to the player.
const PatchTexts& Current() {
    auto at = static_cast<std::size_t>(CurLanguage);
    return Texts[at < std::size(Texts) ? at : static_cast<std::size_t>(eLanguage::EN)];
}

}

// Goes with eCmd::PatchStart, when bundles are missing and m_bDownload is true; the download waits
// for the answer.
std::string_view PatchManager::KWResourceDown() { return Current().strResourceDown; }
// Goes with eCmd::GoogleStore, when the version in the server's file differs from that of the
// build.
std::string_view PatchManager::KWStoreUpdate() { return Current().strStoreUpdate; }
// Serves for more than a broken connection: a version number that can't be read, in the version
// file or the list of bundles, is reported with it too.
std::string_view PatchManager::KWNetworkCheck() { return Current().strNetworkCheck; }
// Comes before the first fetch of a run, when BundleCache::Ready() is false.
std::string_view PatchManager::KWNoRoom() { return Current().strNoRoom; }
// KWNoContent picks this one once the list of bundles has arrived, and the network text otherwise.
std::string_view PatchManager::KWUnreadable() { return Current().strUnreadable; }
// The caption that OpenBox passes for its one button. It is fetched when the box opens, so a box
// already open keeps its language.
std::string_view PatchManager::KWOK() { return Current().strOK; }
// Empty in the first row, the Korean one, so a caller has to cope with an empty view.
std::string_view PatchManager::KWLoading() { return Current().strLoading; }
std::string_view PatchManager::KWOnlyOnce() { return Current().strOnlyOnce; }
