using ClientCore;
using Engine;
using static ClientCore.BattleGame;
using static ClientCore.BattleGame.CampInfo_DeathMatch;

namespace Game;

// Death matches: the players choose their heroes in turns, and these fight one after the other.
public sealed partial class BattleManager
{
    /// <summary>None outside a death match.</summary>
    public CampInfo_DeathMatch? deathMatchInfo { get; private set; }

    /// <summary>The player may choose a hero now.</summary>
    public bool mStartChoose { get; set; }

    /// <summary>How many heroes the side that is ahead has chosen, or both will have after this turn.</summary>
    public int mDeachMatchChooseTurn { get; private set; }

    /// <summary>The seconds that are left for the choice: less than all for whoever comes back in its middle.</summary>
    public int ChoiceTime { get; private set; } = 10;

    private bool mIsFirstOpenDeathMatch { get; set; }

    /// <summary>Chooses a hero.</summary>
    public void sendSeverIndex(int index)
    {
        battleClient?.changeActor(index);
        mStartChoose = false;
    }

    [Hears(nameof(battleClient.OnEvent))]
    private void onEvent(int type, EventInfo? eventInfo)
    {
        if (battleGameInfo is not { } game)
            return;
        if (eventInfo is EeventInfo_ReviveTeamCD { CDTime: var seconds })
        {
            OpenPages(pages => pages.showSingleTowerRebirthCDPage(seconds));
            LookAtTowers();
        }

        if (game.GameType != GameType.GT_DeathMatch)
            return;
        switch ((EventType)type)
        {
            case EventType.ET_RoundEnd when eventInfo is EventInfo_RoundEnd round:
                TellRound(game, round);
                break;
            case EventType.ET_ChooseActor:
                mStartChoose = true;
                ShowChoice(isOwnTurn: true);
                break;
            case EventType.ET_ChooseEnd:
                (mStartChoose, mDeachMatchChooseTurn) = (false, 0);
                EndChoice(game);
                break;
        }
    }

    private void TakeDeathMatch(CampInfo_DeathMatch? match, int secondsLeft)
    {
        deathMatchInfo = match;
        if (match is { Status: DeathMatchStatus.S_Choosing } && secondsLeft > 0)
            ChoiceTime = secondsLeft;
        if (match is { Status: DeathMatchStatus.S_Playing } && secondsLeft == 0)
            Message.Instance.sendNotice("Time ran out. Less life left loses; a tie is decided by lot.", true);
        if (match is { Status: DeathMatchStatus.S_Choosing } && (mIsFirstOpenDeathMatch || IsChoosing(isOwn: false)))
            ShowChoice(IsChoosing(isOwn: true));

        // Whoever was cut off when the choice ended has seen neither that nor the seconds before the first duel.
        if (match is not { Status: DeathMatchStatus.S_Playing } || !bNewGame && mDeachMatchChooseTurn == 0)
            return;
        mDeachMatchChooseTurn = 0;
        RealStartBattle();
    }

    /// <summary>Shows what has been chosen so far, and whose turn it is.</summary>
    private void ShowChoice(bool isOwnTurn)
    {
        if (deathMatchInfo is not { } match)
            return;
        var (own, others) = (SideOf(isOwn: true)?.ActorInfoIndex ?? [], SideOf(isOwn: false)?.ActorInfoIndex ?? []);
        var isOwnFirst = isOwnTurn ? own.Count >= others.Count : others.Count < own.Count;
        mDeachMatchChooseTurn = own.Count == others.Count ? own.Count + 1 : Math.Max(own.Count, others.Count);
        if (!mIsFirstOpenDeathMatch && mPvPBattleInfoUI is { } open)
        {
            ShowTurn(open);
            return;
        }

        mIsFirstOpenDeathMatch = false;
        OpenPages(pages =>
        {
            pages.SetChooseTurn(0);
            pages.OpenPVPBattleSelectHeroInfo(match, own, others, isOwnFirst);

            // Whoever comes back in the middle may have to choose at once.
            ShowTurn(pages);
        });

        void ShowTurn(IPvPBattleInfoUI pages)
        {
            pages.SetChooseTurn(mDeachMatchChooseTurn);
            pages.SetChooseState(isOwnTurn, !isOwnTurn);
            pages.UpdataPvPBattleSelectHeroInfo(own, others, isOwnFirst);
        }
    }

    /// <summary>Shows who meets whom; whoever looks at no choice goes on with the fight.</summary>
    private void EndChoice(GameInfo game)
    {
        if (mPvPBattleInfoUI is not { } pages || deathMatchInfo is not { } match)
        {
            RealStartBattle();
            return;
        }

        pages.ClosePVPBattleSelectHeroInfo();
        pages.ShowBattleDeathMatchCountDownPage(match, game);
    }

    /// <summary>Shows who has won the round, and which hero the player has lost with it.</summary>
    private void TellRound(GameInfo game, EventInfo_RoundEnd round)
    {
        var winner = Chosen(round.IsSelfWin, round.WinActorIndex);
        if (StatisticsOf(winner) is not { } hero)
            return;
        var lost = !round.IsSelfWin ? Chosen(isOwn: true, round.LoseActorIndex) : round.IsSelfDeadWhenRoundEnd ? winner : -1;
        var name = game.FighterInfos.FindLast(fighter => fighter.UUID == Global.player?.UUID == round.IsSelfWin)?.Name ?? "";
        OpenPages(pages => pages.ShowChoiceNextBattleActor(lost, round.SelfDeadReason, hero, name));
    }

    /// <summary>The unit that a side has chosen at a place; −1 for none.</summary>
    private int Chosen(bool isOwn, int place) =>
        SideOf(isOwn)?.ActorInfoIndex is { } heroes && place >= 0 && place < heroes.Count ? heroes[place] : -1;

    /// <summary>A side of the death match; none outside of one.</summary>
    internal PlayerInfo? SideOf(bool isOwn) => deathMatchInfo?.Players.Find(player => player.CampID == mSelfCampID == isOwn);

    private bool IsChoosing(bool isOwn) => SideOf(isOwn)?.Choosing == true;
}
