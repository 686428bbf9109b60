/*
 * Shows a summit arena match: the marks of its rounds, the heads of both teams and the final
 * result. UpdateSummitHeroesIcon and UpdateSummitEnemyIcon deal the heads out to a field row and a
 * backup row on each side. When a substitute enters, onSummitBackupSelfCreate swaps its head with
 * that of a fallen fighter, so the later lookups go through the rows and match heads to actors by
 * object name. showSummitArenaResultPage closes the match with the rank and one line for each
 * round.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// The summit arena: its rounds, both teams with those who wait behind them, and the end of a match.
public partial class UGUI_FightUI
{
    private const int RankOfNewcomers = 15000;

    /// <summary>
    /// AddRound indexes this by round, so a result list may hold three rounds at most.
    /// </summary>
    private static readonly string[] rounds = ["1st", "2nd", "FINAL"];

    private static readonly Vector3 timeBelowRounds = new(0, -64, 0);

    private UGUI_FeedingGroundBattleResult mSummitResultPage = null!;

    /// <summary>One mark a round, and what it may say.</summary>
    private SceneObject mSummitArenaCountObject = null!;
    /// <summary>
    /// This array and the three below run in parallel, one entry a round, and its length bounds the
    /// loop in showSummitRound. Keep them equally long.
    /// </summary>
    private Image[] mSummitArenaImg = null!;
    private SceneObject[] mSummitArenaWinText = null!;
    private SceneObject[] mSummitArenaLoseText = null!;
    private SceneObject[] mSummitArenaArrow = null!;

    /// <summary>The marks of a round that was won, and of one that was lost.</summary>
    private Picture[] mSummitArenaSprite = null!;

    /// <summary>The heads of those on the field, and of those who wait.</summary>
    private SceneObject mSummitSelfHeadObject = null!;
    private SceneObject mSummitSelfBackupHeadObject = null!;
    private SceneObject mSummitEnemyHeadObject = null!;
    private SceneObject mSummitEnemyBackupHeadObject = null!;
    /// <summary>
    /// Put moves heads between the rows without touching these four arrays. After a substitution a
    /// head from the field array can sit in the backup row, so use Heads to learn who stands where.
    /// </summary>
    private UGUI_FightUIHeadElement[] mSummitSelfHeads = null!;
    private UGUI_FightUIHeadElement[] mSummitSelfBackupHeads = null!;
    private UGUI_FightUIHeadElement[] mSummitEnemyHeads = null!;
    private UGUI_FightUIHeadElement[] mSummitEnemyBackupHeads = null!;

    /// <summary>
    /// State 0 is an undecided round, −1 a lost one, anything else a won one. Earlier rounds keep
    /// their marks and later ones are cleared: with three marks, (1, −1) leaves round 0 alone,
    /// marks round 1 as lost and blanks round 2.
    /// </summary>
    public void showSummitRound(int nRound, int nState)
    {
        mSummitArenaCountObject.SetActive(true);
        mTimePlate.LocalPosition = timeBelowRounds;
        for (var round = nRound; round < mSummitArenaImg.Length; round++)
        {
            var state = round == nRound ? nState : 0;
            mSummitArenaImg[round].OverridePicture = state == 0 ? null : mSummitArenaSprite[state == -1 ? 1 : 0];
            mSummitArenaWinText[round].SetActive(state is not (0 or -1));
            mSummitArenaLoseText[round].SetActive(state == -1);
            mSummitArenaArrow[round].SetActive(round == nRound && state == 0);
        }
    }

    public void UpdateSummitHeroesIcon()
    {
        // Cleared before the team is shown, so that no head of an earlier line-up stays
        // registered.
        mDict.Clear();
        ShowSummitTeam(isSelf: true, SummitArenaManager.Instance.mCurSelfTeam, SummitArenaManager.Instance.mSelfDict.Values);
        // If the first hero of the team has no registered unit yet, steering stays as it was.
        if (SummitArenaManager.Instance.mCurSelfTeam is [var leader, ..] && mDict.GetValueOrDefault($"{leader.ID}")?.actor is { } hero)
            Steer(hero);
    }

    public void UpdateSummitEnemyIcon() =>
        ShowSummitTeam(isSelf: false, SummitArenaManager.Instance.mCurEnemyTeam, SummitArenaManager.Instance.mEnemyDict.Values);

    /// <summary>
    /// Serves both sides. Nothing happens unless the actor's head waits in the backup row and a
    /// head on the field already shows its death image.
    /// </summary>
    public void onSummitBackupSelfCreate(bool isSelf, ActorBase actor)
    {
        var (field, behind) = SummitRows(isSelf);
        if (Heads(behind).FirstOrDefault(head => head.Object.Name == actor.Object.Name) is not { } waiting ||
            Heads(field).FirstOrDefault(static head => head.mDeathImage?.IsSwitchedOn == true) is not { } fallen)
            return;
        // Both places are read before either head moves, because changing the parent shifts the
        // sibling indices.
        var (place, placeBehind) = (fallen.Object.SiblingIndex, waiting.Object.SiblingIndex);
        Put(waiting, field, place);
        Put(fallen, behind, placeBehind);
        if (!isSelf)
            return;
        Register(waiting.Object, actor);
        ShowArenaSupportEffect();
    }

    /// <summary>Shows the life of a hero of either side on its head.</summary>
    public void UpdateSummtArenaLifeBar(ActorBase actor)
    {
        var (field, behind) = SummitRows(actor.mType != ActorType.AT_Enemy);
        // Both rows are searched, since a substitution may have moved the head.
        if (Heads(field).Concat(Heads(behind)).FirstOrDefault(head => head.Object.Name == actor.Object.Name) is not { } head)
            return;
        ShowLife(head, actor.Info);
        ShowDeath(head, actor.Info.Life < 1);
    }

    /// <param name="newRank">Counted from 0.</param>
    /// <param name="oldRank">−1 for none.</param>
    public void showSummitArenaResultPage(bool isWin, IReadOnlyList<bool> resultList, int newRank, int oldRank)
    {
        BeginResult();
        var page = mSummitResultPage;
        page.SetActive(true);
        page.mWinTitle.SetActive(isWin);
        page.mLoseTitle.SetActive(!isWin);
        page.mRankRect.SetActive(isWin);
        // Makes room for the rank box, which shows only after a win.
        page.mContinueRect.Position = new Vector2(isWin ? 357 : 0, 163);
        page.mCurRank.Text = $"{newRank + 1}";
        // Ranks count down to 0, so the gain is old minus new, and never below 0. A newcomer (−1)
        // with newRank 9999 reads 15000 − 9999 = 5001, beside a shown rank of 10000.
        page.mRankIncrease.Text = $"{Math.Max(0, (oldRank == -1 ? RankOfNewcomers : oldRank) - newRank)}";
        page.mNothing.SetActive(resultList.Count == 0);
        // AddRound copies this element for each round, so it stays hidden itself.
        page.mTeamElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(page.mTeamGrid);
        for (var i = 0; i < resultList.Count; i++)
            AddRound(i, resultList[i]);
    }

    public void onClickFinishSummitArena() => SummitArenaManager.Instance.Leave();

    private (SceneObject Field, SceneObject Behind) SummitRows(bool isSelf) =>
        isSelf ? (mSummitSelfHeadObject, mSummitSelfBackupHeadObject) : (mSummitEnemyHeadObject, mSummitEnemyBackupHeadObject);

    private void RestSummit() =>
        HideAll([mSummitArenaCountObject, mSummitSelfHeadObject, mSummitSelfBackupHeadObject, mSummitEnemyHeadObject, mSummitEnemyBackupHeadObject]);

    /// <summary>The heads come with the teams of the first round.</summary>
    private void OpenSummit()
    {
        ShowPanel(false);
        HideAll(mElements);
    }

    private void ShowSummitTeam(bool isSelf, IReadOnlyList<Card> team, IEnumerable<ActorBase> units)
    {
        var (field, behind) = SummitRows(isSelf);
        var heads = isSelf ? mSummitSelfHeads.Concat(mSummitSelfBackupHeads) : mSummitEnemyHeads.Concat(mSummitEnemyBackupHeads);
        ShowAll([field, behind]);
        foreach (var (place, head) in heads.Index())
        {
            // Unused heads are placed too, which undoes the swaps of an earlier round. With three
            // to a row, place 4 becomes index 1 of the backup row.
            Put(head, place < MaxMember ? field : behind, place % MaxMember);
            head.SetActive(place < team.Count);
            // Guards team[place] below: a team of four leaves places 4 and 5 hidden and unread.
            if (place >= team.Count)
                continue;
            var unit = units.FirstOrDefault(unit => unit.Info.ID == team[place].ID);
            // Only the player's own units are registered. An enemy, or a card whose unit isn't
            // there yet, just gets a head under its ID.
            if (isSelf && unit is not null)
                Register(head.Object, unit);
            else
                ShowHead(head, $"{team[place].ID}", team[place].ID, unit);
            Mark(head, isOwn: false);
        }
    }

    private static void Put(UGUI_FightUIHeadElement head, SceneObject row, int place)
    {
        head.Object.SetParent(row, keepWorldPose: false);
        // Set after the parent, because the index counts within the row the head is in now.
        head.Object.SiblingIndex = place;
    }

    /// <summary>
    /// Heads that are switched off belong to places the team doesn't fill, and are left out.
    /// </summary>
    private static IEnumerable<UGUI_FightUIHeadElement> Heads(SceneObject row) =>
        row.Children.Where(static head => head.IsSwitchedOn).Select(static head => head.Get<UGUI_FightUIHeadElement>()!);

    private void AddRound(int round, bool isWon)
    {
        var row = UIManager.Instance.AddChildElementByTemplete(mSummitResultPage.mTeamElement, "team").Get<UGUI_FeedingGroundBattleElement>()!;
        row.mRoundText.Show(rounds[round]);
        row.ShowResult(isWon);
        // Shows the attackers of this round's pair, or no heroes if the battle data has no such
        // round.
        row.ShowHeroes(CommonPVPBattleData.Instance.mSummitBattleData?.TeamPairs.ElementAtOrDefault(round)?.Attacker ?? []);
    }
}
