namespace Game;

/// <summary>A battle on the battle server, against other players or with them.</summary>
public sealed class OnlineErrand : Errand
{
    public override MapType Map => MapType.MT_PVP;

    public override MapType Screen => MapType.MT_PVP;

    public override string Home => "PvPBattleUI";

    public override bool HasConditions => false;

    public override bool HasRounds => true;

    public override void GiveUp() => Battle.Current?.Online?.onBattleEnd();

    public override void Return(bool isAgain)
    {
        LobbyStay.Instance.GatherAgain();
        base.Return(isAgain);
    }
}
