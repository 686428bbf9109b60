/*
 * Loads the game's tables, then searches each line under world/ for quoted lists of rewards and
 * looks up their items and heroes. Files of events are also read as EventScript to check their
 * number. The search goes by the look of a text and not by its field, so other quoted numbers with
 * commas are taken for rewards, too.
 */
using System.Text.RegularExpressions;
using ClientCore;
using Engine;
using World;

namespace Content;

/// <summary>What the world gives and takes is there, and so is the kind of each event.</summary>
public sealed partial class KnownThings : IContentRule
{
    public void Check(ContentSource source, Mistakes mistakes)
    {
        if (!source.Files.Contains(PlayableDungeons.Table))
            return;
        using var tables = Tables.Load(name => name == CampaignBook.Table ? "" : WorldContent.TableOf(source.Folder, name)).Lend();
        foreach (var file in source.Files.Where(static file => file.StartsWith("world/", StringComparison.Ordinal)))
        {
            foreach (var (index, line) in File.ReadLines(source.FullPath(file)).Index())
            {
                // Group 1 is the list without its quotes: "0,500;8,5,30001,2" holds two rewards,
                // parted by the semicolon.
                foreach (var unknown in RewardTexts().Matches(line).SelectMany(static text => Reward.ParseList(text.Groups[1].Value)).Where(static reward => !IsThere(reward)))
                    mistakes.Add(new ContentException($"{string.Join(',', unknown.ToJson())} isn't there", source.FullPath(file), index + 1));
            }
            if (file.StartsWith("world/events/", StringComparison.Ordinal) && WorldFiles.Read<EventScript>(source, file, mistakes) is { HasKind: false } script)
                mistakes.Add(new ContentException($"no event has the number {script.ID}", source.FullPath(file), 1));
        }
    }

    /// <summary>
    /// An ID of -1 marks what a set doesn't know. Rewards that are neither items nor heroes pass
    /// unchecked.
    /// </summary>
    private static bool IsThere(Reward reward) => reward switch
    {
        IReward item => ItemTemplateSet.Instance.getItemTemplate(item.ItemType, item.ItemID).ID != -1,
        NReward { Type: AttributeType.AT_Card } hero => CardTemplateSet.Instance.getCardTemplate(hero.Value).ID != -1,
        _ => true
    };

    /// <summary>Texts such as "0,500;8,5,30001,2".</summary>
    [GeneratedRegex("""
        "(\d+(?:,\d+)+(?:;\d+(?:,\d+)+)*)"
        """)]
    private static partial Regex RewardTexts();
}
