/*
 * Maps each file of the world to the class it is parsed into, and tells of files that don't parse,
 * files that nothing reads and files that are missing. Check is the rule itself and goes over the
 * whole folder. Read parses a single file and also serves other checks that need its content. Both
 * depend on the table of shapes, which ShapeOf searches by the file's path without folder and
 * extension. A new kind of file therefore needs a row there before anything can read it.
 */
using System.Text.Json;
using ClientCore;
using Engine;
using World;

namespace Content;

/// <summary>Every file of the world fits the class that it is read into. The world itself would notice only when a player first needs it.</summary>
public sealed class WorldFiles : IContentRule
{
    /// <summary>
    /// ShapeOf cuts off as many characters as this has, so every path passed to Read must begin
    /// with it.
    /// </summary>
    private const string Folder = "world/";

    /// <summary>By the name under which the world asks for a file; <c>*</c> stands for every file of a folder.</summary>
    private static readonly Dictionary<string, Func<string, object>> shapes = new()
    {
        ["arena"] = WorldContent.Parse<ArenaRules>,
        ["artifacts"] = WorldContent.Parse<ArtifactRules>,
        ["bargains"] = WorldContent.Parse<List<BargainShelf>>,
        ["battlefields"] = WorldContent.Parse<Dictionary<int, Battlefield>>,
        ["beginnings"] = WorldContent.Parse<Dictionary<int, List<Prize>>>,
        ["challenge-groups"] = WorldContent.Parse<List<ChallengeGroup>>,
        ["chapters/*"] = WorldContent.Parse<Chapter>,
        ["crusade"] = WorldContent.Parse<CrusadeRules>,
        ["daily-events"] = WorldContent.Parse<List<DailyEvent>>,
        ["donations"] = WorldContent.Parse<DonationRules>,
        ["draws"] = WorldContent.Parse<List<DrawPool>>,
        ["dungeons/*"] = WorldContent.Parse<DungeonScript>,
        ["events/*"] = WorldContent.Parse<EventScript>,
        ["fair/cards"] = WorldContent.Parse<CardRules>,
        ["fair/hunt"] = WorldContent.Parse<HuntRules>,
        ["fair/slots"] = WorldContent.Parse<SlotRules>,
        ["fair/wheel"] = WorldContent.Parse<WheelRules>,
        ["fates"] = WorldContent.Parse<Fates>,
        ["first-week"] = WorldContent.Parse<FirstWeek>,
        ["forge"] = WorldContent.Parse<ForgeRules>,
        ["friends"] = WorldContent.Parse<FriendRules>,
        ["galleries"] = WorldContent.Parse<GalleryRules>,
        ["gift-codes"] = WorldContent.Parse<List<GiftCode>>,
        ["gifts"] = WorldContent.Parse<List<Gift>>,
        ["growth"] = WorldContent.Parse<GrowthTable>,
        ["growth-funds"] = WorldContent.Parse<List<GrowthFund>>,
        ["guild"] = WorldContent.Parse<GuildRules>,
        ["guild-dungeon"] = WorldContent.Parse<LairRules>,
        ["invitations"] = WorldContent.Parse<InvitationRules>,
        ["jewels"] = WorldContent.Parse<JewelRules>,
        ["level-packs"] = WorldContent.Parse<LevelPacks>,
        ["levels"] = WorldContent.Parse<LevelTable>,
        ["lobby"] = WorldContent.Parse<LobbyRules>,
        ["masters"] = WorldContent.Parse<List<MasterRules>>,
        ["mines"] = WorldContent.Parse<MineRules>,
        ["month-cards"] = WorldContent.Parse<List<MonthCard>>,
        ["neighbours"] = WorldContent.Parse<NeighbourRules>,
        ["notices"] = WorldContent.Parse<Notices>,
        ["one-time-shops"] = WorldContent.Parse<Dictionary<DisposableShop.Type, List<OneTimeArticle>>>,
        ["online-time"] = WorldContent.Parse<List<Prize>>,
        ["packs"] = WorldContent.Parse<List<PackEvent>>,
        ["pillage"] = WorldContent.Parse<PillageRules>,
        ["products"] = WorldContent.Parse<List<IAPProduct>>,
        ["recipes"] = WorldContent.Parse<List<Recipe>>,
        ["recycling"] = WorldContent.Parse<RecyclingRules>,
        ["resources"] = WorldContent.Parse<Dictionary<ResShop.Type, ResourceOffer>>,
        ["sayings"] = WorldContent.Parse<Sayings>,
        ["search"] = WorldContent.Parse<SearchRules>,
        ["shops"] = WorldContent.Parse<Dictionary<Shop.Type, ShopRules>>,
        ["sign-in"] = WorldContent.Parse<SignInCalendar>,
        ["skills"] = WorldContent.Parse<SkillBook>,
        ["special-gear"] = WorldContent.Parse<SpecialGearRules>,
        ["spirits"] = WorldContent.Parse<SpiritRules>,
        ["star-draws"] = WorldContent.Parse<List<StarEvent>>,
        ["states/*"] = WorldContent.Parse<StartState>,
        ["summit"] = WorldContent.Parse<SummitRules>,
        ["tasks"] = WorldContent.Parse<TaskRules>,
        ["tower"] = WorldContent.Parse<TowerRules>,
        ["training"] = WorldContent.Parse<TrainingRules>,
        ["unlocks"] = WorldContent.Parse<Unlocks>,
        ["vip"] = WorldContent.Parse<List<VipLevel>>,
        ["vip-shop"] = WorldContent.Parse<List<VipPage>>,
        ["world-boss"] = WorldContent.Parse<BossRules>,
    };

    /// <summary>
    /// Works both ways: each file needs a shape, and each shape without a star needs its file.
    /// </summary>
    public void Check(ContentSource source, Mistakes mistakes)
    {
        // The result is thrown away, as only the mistakes matter here. Read returns null on a
        // mistake it catches, so the remaining files still get their turn. With object as the
        // type, the cast in Read fits every shape.
        foreach (var file in source.Files.Where(static f => f.StartsWith(Folder, StringComparison.Ordinal)))
            Read<object>(source, file, mistakes);
        // A name with a star can't be demanded, since it doesn't say which files its folder should
        // hold; such a folder may even be empty.
        source.Need([.. shapes.Keys.Where(static name => !name.EndsWith('*')).Select(static name => $"{Folder}{name}.json")], mistakes);
    }

    /// <summary>What a file of the world says; null when it has a mistake, which is told.</summary>
    public static T? Read<T>(ContentSource source, string file, Mistakes mistakes) where T : class
    {
        var path = source.FullPath(file);
        // Covers a name without a row as well as any extension other than .json. There is no place
        // inside the file to point at, so the mistake goes to its first line.
        if (ShapeOf(file) is not { } parse)
        {
            mistakes.Add(new ContentException($"is no file that the world reads; a new one needs its row in {nameof(WorldFiles)}", path, 1));
            return null;
        }
        // Only a JsonException becomes a mistake; a file that can't be opened still throws to the
        // caller. The message is cut before its own line number, because the mistake carries the
        // line already.
        try
        {
            return (T?)parse(File.ReadAllText(path)) ?? throw new JsonException("It says nothing but null.");
        }
        catch (JsonException e)
        {
            // The place that the message ends with counts lines from 0.
            mistakes.Add(new ContentException(e.Message.Split(" | LineNumber:")[0].Split(" LineNumber:")[0], path, (int)(e.LineNumber ?? 0) + 1));
            // Callers must be ready for null, but needn't report anything: the mistake has been
            // added by now.
            return null;
        }
    }

    /// <summary>
    /// Gives the parser for a path, or null when the world has no use for such a file.
    /// </summary>
    private static Func<string, object>? ShapeOf(string file)
    {
        if (Path.GetExtension(file) != ".json")
            return null;
        // Folders below the first stay part of the name: world/fair/hunt.json becomes "fair/hunt".
        var name = Path.ChangeExtension(file[Folder.Length..], null);
        return shapes.GetValueOrDefault(name) ?? shapes.GetValueOrDefault(name[..(name.LastIndexOf('/') + 1)] + "*");
    }
}
