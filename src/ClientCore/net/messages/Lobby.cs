namespace ClientCore;

public sealed class C2S_FG_JoinTeam : Request
{
    public int TeamIndex;

    public override void Sync(Wire w) => w.Int32(ref TeamIndex);
}

public sealed class S2C_FG_JoinTeam : Reply
{
    public SysError Result = SysError.E_Unknown;
    public int TeamIndex;

    public override void Sync(Wire w)
    {
        w.EnumS8(ref Result);
        w.Int32(ref TeamIndex);
    }
}

public partial class Client
{
    public delegate void PFGJoinTeam(SysError result, int teamIndex);

    public event PFGJoinTeam? OnFGJoinTeam;

    public bool fgJoinTeam(int teamIndex) => Send(new C2S_FG_JoinTeam { TeamIndex = teamIndex });

    private void onFGJoinTeam(S2C_FG_JoinTeam m) => OnFGJoinTeam?.Invoke(m.Result, m.TeamIndex);
}
