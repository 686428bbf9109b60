/*
 * Handles the save button: a notice from WhatIsMissing stops it, and otherwise the errand takes
 * the team, provided that there is a client.
 */
namespace Game;

// The team is complete, and its errand goes on with it.
public partial class UGUI_DungeonArray_MainPage
{
    public void OnSaveButtonClick()
    {
        GuideStepBase.TryComplete("GuideHunt.TryCompleteStep10");
        if (WhatIsMissing() is { } missing)
        {
            Message.Instance.sendNotice(missing);
            return;
        }

        // Whoever was led here has arrived.
        if (Global.achieveGuildType != AchieveGuildToDungeon.AGTD_None)
        {
            Global.achieveGuildType = AchieveGuildToDungeon.AGTD_None;
            Global.achieveDungeonGroup = Global.achieveDungeonID = -1;
        }

        if (GameUpdate.Instance.Client is { } client)
            Errand.Take(client, [.. Team]);
    }

    /// <summary>
    /// Null lets the team pass. An empty team never does, an empty first place only matters if the
    /// errand needs a leader, and three heroes in five places pass when TooFew is null.
    /// </summary>
    private string? WhatIsMissing()
    {
        if (!Team.Any())
            return "Please select battle heroes!";
        if (Errand.TeamPage.NeedsLeader && !mTeamCheckMemebers[0].GetAttachState())
            return "The team is controlled by players and must be selected.";
        return Team.Count() < mTeamCheckMemebers.Length ? Errand.TeamPage.TooFew : null;
    }
}
