/*
 * Leads from one window to the battle modes: arena, heroesCraft and trainingTower are taken
 * straight from HubWays, while the team battle must pass its gate and then wait for the server's
 * answer in onFGGetGames.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Leads to the modes against other players, and to the training center.</summary>
public sealed partial class UGUI_BattleSelectUI : UGUI_UIBase
{
    private static CityWay battles => HubWays.All["teamBattle"];

    public HubCard[] mModes = null!;
    public SceneObject? mUpPartResaurce;

    public override void OpenWindow()
    {
        mUpPartResaurce = UIManager.Instance.GetUpPartResaurcePanel(Object);
        base.OpenWindow();
        foreach (var mode in mModes)
        {
            mode.Show();
            mode.ShowHint();
        }
    }

    public void onClickExit() => LeadBack();

    public void onClickPvPBattle()
    {
        // Nothing is opened here; the request goes out only past the gate, and its answer decides.
        if (battles.Gate!.LetPass())
            Client?.fgGetGames();
    }

    [Hears(nameof(Client.OnFGGetGames))]
    public void onFGGetGames(bool open, FightGame.PersonInfo personInfo, List<FightGame.OpenTime> times, List<FightGame.GameInfo> games)
    {
        UIManager.Instance.TellOnce();
        // Of the whole answer only this flag is used here.
        if (open)
            battles.Take();
        else
            Message.Instance.sendNotice("Not open yet.");
    }

    public void onClickArena() => HubWays.All["arena"].Take();

    public void onClickHeroesCraft() => HubWays.All["heroesCraft"].Take();

    public void onClickWayOfTower() => HubWays.All["trainingTower"].Take();
}
