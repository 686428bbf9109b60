namespace ClientCore;

/// <summary>A chat message. What its type means depends on the channel.</summary>
public sealed record ChatInfo(int PlayerIndex, int Level, int VipLevel, int HeadIconID, int BattlePoint, int Type,
    int Channel, string UUID, string Name, string GuildName, string Message);
