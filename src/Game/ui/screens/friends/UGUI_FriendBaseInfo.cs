using ClientCore;

namespace Game;

/// <summary>What every list of people tells of somebody.</summary>
/// <param name="index">By what requests name the player.</param>
/// <param name="headIcon">The path of the picture.</param>
/// <param name="lastLoginTime">Seconds since the last sign-in.</param>
public sealed record UGUI_FriendBaseInfo(
    int index, string? headIcon, int vipLevel, string playerName, int playerLevel, bool isOnline, int lastLoginTime, string playerSign, int battlePoint)
{
    public static UGUI_FriendBaseInfo Of(Friend.FriendDetail who) =>
        new(who.Index, HeadOf(who.HeadIcon), who.VIPLevel, who.Name, who.Level, who.IsOnline, who.LoginTime, who.Sign, who.BattlePoint);

    public static UGUI_FriendBaseInfo Of(Friend.RecommendFriend who) =>
        new(who.Index, HeadOf(who.HeadIcon), who.VIPLevel, who.Name, who.Level, who.IsOnline, who.LoginTime, who.Sign, who.BattlePoint);

    public static UGUI_FriendBaseInfo Of(Friend.FriendApply who) =>
        new(who.Index, HeadOf(who.HeadIcon), who.VIPLevel, who.Name, who.Level, who.IsOnline, who.LoginTime, who.Sign, who.BattlePoint);

    /// <summary>The picture of somebody who may not have chosen one.</summary>
    public static string? HeadOf(int id) => HeroLook.Of(id == 0 ? Global.GameDefaultPlayerHeadIconID : id).Head;
}
