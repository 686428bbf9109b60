using ClientCore;
using Engine;

namespace Game;

// The ways to what members do for their guild.
public partial class UGUI_Guild_MainPage
{
    public SceneObject mGuildDonatedButtonNoticeIconObj = null!;

    public void OnGuildDonatedButtonClick() => Window?.mGuildDonatedPage.InitPage();

    /// <summary>Those who lead the guild choose its dungeons first.</summary>
    public void OnGuildDungeonButtonClick()
    {
        if (Window?.mGuildDungeonManagerPage is not { } page || GuildMember is not { } me)
            return;
        if (me.Postion <= GuildSystem.GuildPosition.G_Posi_VicePresident)
            page.InitPage();
        else
            page.OnGotoDungeonGroupButtonClick();
    }

    public void OnGuildShopButtonClick()
    {
        if (GuildInfo is { } guild)
            Window?.mGuildShopPage.InitExchangeShopPage(guild.GuildLevel, static () => Client?.getMyGuildInfo());
    }

    public void DetectionGuildNoticeIcon() => mGuildDonatedButtonNoticeIconObj.SetActive(Global.mIsCanClaimDonationReward);

    /// <summary>Leads on to where the player wanted to go by opening the window.</summary>
    private void GoOn()
    {
        Window?.LeadToShop();
        var way = Global.mAchieveGuildToGuildSystem;
        Global.mAchieveGuildToGuildSystem = AchieveGuildToGuildSystem.AGTG_None;
        if (way == AchieveGuildToGuildSystem.AGTG_GuildDungeon)
            OnGuildDungeonButtonClick();
        else if (way == AchieveGuildToGuildSystem.AGTA_GuildDonated)
            OnGuildDonatedButtonClick();
        DetectionGuildNoticeIcon();
    }
}
