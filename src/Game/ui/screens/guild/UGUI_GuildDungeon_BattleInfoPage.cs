/*
 * Shows one boss before the fight and starts the way into it. ShowBattleInfoPage keeps the given
 * info and fills the labels from it and from the dungeon table; the battle button later reads the
 * kept info to check the attempts and open the formation screen. Closing the page forgets the
 * info, so it must be shown again before a battle can start.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>What is known of a boss before the player fights him, and who is worth more against him.</summary>
public sealed class UGUI_GuildDungeon_BattleInfoPage : Component
{
    public Label mRemaindChallengeTimesLabel = null!;
    public Label mDungeonNameLabel = null!;
    public Label mDungeonDecriptionLabel = null!;
    public Label mVictoryConditionDescriptionLabel = null!;
    public Image[] mMVPHeroIconImages = [];

    /// <summary>The places of those images.</summary>
    public SceneObject[] mMVPHeroObjs = [];
    public Label mMVPHeroDescriptionLabel = null!;

    private GuildDungeon.GuildDungeonInfo? mGuildDungeonInfo;

    public void ShowBattleInfoPage(GuildDungeon.GuildDungeonInfo theGuildDungeonInfo)
    {
        mGuildDungeonInfo = theGuildDungeonInfo;
        Object.SetActive(true);
        // The pattern fails both for a missing row and for one with a negative ID; either way only
        // the error is written.
        if (DungeonSet.Instance.getDungeon(theGuildDungeonInfo.DungeonID) is not { ID: >= 0 } dungeon)
        {
            mDungeonNameLabel.Text = "<color=red>Dungeon info error.</color>";
            return;
        }

        mRemaindChallengeTimesLabel.Text = $"Challenges: {theGuildDungeonInfo.ChallengeNum}";
        mDungeonNameLabel.Text = dungeon.Name;
        mDungeonDecriptionLabel.Text = dungeon.Description;
        mVictoryConditionDescriptionLabel.Text =
            $"Goal: {(theGuildDungeonInfo.PassCondition.Count == 0 ? "BOSS Kill the boss in the specified dungeon." : "Kill Boss")}";
        // Slots beyond the number of heroes are hidden, and heroes beyond the number of slots are
        // not shown. The images are indexed like their places, so both arrays must match in order
        // and length.
        foreach (var (i, place) in mMVPHeroObjs.Index())
        {
            place.SetActive(i < theGuildDungeonInfo.MVPCardIDs.Count);
            if (i < theGuildDungeonInfo.MVPCardIDs.Count)
                mMVPHeroIconImages[i].ShowHead(theGuildDungeonInfo.MVPCardIDs[i]);
        }

        // AttributionUp counts hundredths of a percent: 1500 reads 15% and 1250 reads 12.5%. The
        // invariant culture keeps the decimal point the same in every locale.
        mMVPHeroDescriptionLabel.Text =
            FormattableString.Invariant($"Use the exclusive hero to obtain a {theGuildDungeonInfo.AttributionUp / 100m:0.##}% stat bonus.");
    }

    public void OnBattleButtonClick()
    {
        // Nothing is kept before the first showing or after the exit.
        if (mGuildDungeonInfo is not { } dungeon)
            return;
        if (dungeon.ChallengeNum < 1)
        {
            Message.Instance.SendMessageBoxNotice("Not enough challenge attempts! Please come back tomorrow!");
            return;
        }

        // The errand carries the dungeon and its favoured heroes to the formation screen, so that
        // screen needs nothing from this page.
        UIManager.Instance.Open(new UGUI_FormationFightUI.Arguments(new GuildBossErrand { Stage = dungeon.DungeonID, Favourites = dungeon.MVPCardIDs }));
    }

    public void OnExitButtonClick()
    {
        mGuildDungeonInfo = null;
        Object.SetActive(false);
    }
}
