/*
 * Holds a chapter's stages in three modes, from which CampaignBook and CampaignStage build ids,
 * rows and scripts.
 */
using System.Text.Json.Serialization;
using ClientCore;

namespace World;

/// <summary>One chapter of the campaign, with its stages in all modes.</summary>
public sealed class Chapter
{
    /// <summary>
    /// Counts the thousands in stage ids, so 1000 would run into the next mode's millions.
    /// </summary>
    public int ID;
    public string Name = "";
    public string Picture = "";

    /// <summary>
    /// Filled in place, not replaced: JSON that omits Stamina keeps 6 instead of 0.
    /// </summary>
    [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]
    public ChapterMode Normal = new() { Stamina = 6 };

    [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]
    public ChapterMode Hard = new() { Stamina = 12, Attempts = 3 };

    [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]
    public ChapterMode Nightmare = new() { Stamina = 12, Attempts = 3 };

    /// <summary>
    /// Null for other types, which CampaignStage doesn't check.
    /// </summary>
    public ChapterMode? ModeOf(Dungeon.Type type) => type switch
    {
        Dungeon.Type.T_Normal => Normal,
        Dungeon.Type.T_Hero => Hard,
        Dungeon.Type.T_Purgatory => Nightmare,
        _ => null
    };
}
