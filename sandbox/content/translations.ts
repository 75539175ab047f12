/** What games say most, in English, Japanese and Korean. */
const phrases: Readonly<Record<string, readonly string[]>> = {
  开始游戏: ['Start Game', 'ゲーム開始', '게임 시작'],
  继续: ['Continue', 'つづける', '계속하기'],
  新游戏: ['New Game', 'はじめから', '새 게임'],
  点击屏幕开始: ['Tap to Start', 'タップしてスタート', '화면을 터치하세요'],
  设置: ['Settings', '設定', '설정'],
  返回: ['Back', '戻る', '뒤로'],
  确定: ['OK', '決定', '확인'],
  取消: ['Cancel', 'キャンセル', '취소'],
  任务: ['Quests', 'クエスト', '퀘스트'],
  每日任务: ['Daily Quests', 'デイリークエスト', '일일 퀘스트'],
  背包: ['Inventory', '持ち物', '가방'],
  装备: ['Equip', '装備する', '장착'],
  强化: ['Upgrade', '強化する', '강화'],
  技能: ['Skills', 'スキル', '스킬'],
  角色: ['Characters', 'キャラクター', '캐릭터'],
  商店: ['Shop', 'ショップ', '상점'],
  召唤: ['Summon', 'ガチャ', '소환'],
  邮箱: ['Mail', 'メールボックス', '우편함'],
  领取奖励: ['Claim Reward', '報酬を受け取る', '보상 받기'],
  好友: ['Friends', 'フレンド', '친구'],
  公会: ['Guild', 'ギルド', '길드'],
  匹配中: ['Matchmaking...', 'マッチング中', '매칭 중'],
  准备就绪: ['Ready', '準備完了', '준비 완료'],
  胜利: ['Victory', '勝利', '승리'],
  失败: ['Defeat', '敗北', '패배'],
  排行榜: ['Leaderboard', 'ランキング', '순위표'],
  体力不足: ['Not enough stamina', 'スタミナが足りません', '행동력이 부족합니다'],
  正在加载: ['Loading...', 'ロード中', '로딩 중'],
  网络连接已断开: ['Connection lost', '通信が切断されました', '연결이 끊어졌습니다'],
  服务器维护中: ['Server under maintenance', 'メンテナンス中', '서버 점검 중'],
}

const known = new Map(
  Object.entries(phrases).flatMap(([chinese, foreign]) =>
    foreign.map((phrase) => [phrase.toLowerCase(), chinese]),
  ),
)

/** Letters that a Chinese text doesn't have: Latin, kana, hangul. */
const foreignLetter = /[\p{Script=Latin}\p{Script=Hiragana}\p{Script=Katakana}\p{Script=Hangul}]/u

/** A text in Chinese; what this small dictionary doesn't know is only marked as translated. */
export function translate(text: string): string {
  const chinese = known.get(text.trim().toLowerCase())
  return chinese ?? (foreignLetter.test(text) ? `［译］${text}` : text)
}
