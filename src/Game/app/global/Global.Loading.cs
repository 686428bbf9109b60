/*
 * Brings the game's tables and lasting packages into memory, then its icons. loadSettings repeats
 * until the settings package is held and then runs onSettingsLoaded, which fills the tables
 * through getSettingsData, waits for the half-body and effect packages and looks up the icons over
 * several frames. Without the settings package getSettingsData gives empty text, so the package
 * has to come first.
 */
using ClientCore;
using Engine;

namespace Game;

public static partial class Global
{
    private const int ChaptersWithoutTable = 46;
    private const int IconsInAFrame = 2;

    /// <summary>The text of a table; empty where there is no such table.</summary>
    public static string getSettingsData(string name) => settingBundles?.ReadText(name + ".tsv") ?? "";

    /// <summary>
    /// Loads the tables and the packages that stay open. While they cannot be read, the player is told and may try again.
    /// </summary>
    public static IEnumerator<Wait?> loadSettings()
    {
        // Only a held package ends the loop; after an error, the next round waits for the message
        // to be answered.
        while (settingBundles is null)
        {
            var load = Runtime.Current.Single<Packages>().Load(GameContent.Settings);
            yield return load;
            settingBundles = load.Package;
            if (load.Error is null)
                continue;
            Log.Error($"Load settings failed: {load.Error}");
            yield return Message.Instance.Ask("The game's data could not be read. If trying again does not help, install the game anew.", "Try again");
        }

        for (var steps = onSettingsLoaded(); steps.MoveNext();)
            yield return steps.Current;
    }

    /// <summary>Reads the tables and makes icons known, the latter while the game goes on.</summary>
    public static IEnumerator<Wait?> onSettingsLoaded()
    {
        if (settingsLoaded)
            yield break;
        GameContent.ReadLibraries();
        AIFactory.Instance.loadConfig(getSettingsData("HerosAIPath"));
        Tables.Current = Tables.Load(getSettingsData);
        GuideManager.Instance.LoadGuideConfig(getSettingsData("guideconfig"));
        // A count of 0 or less gives 46 chapters instead.
        mTotalDungeonGroupNum = dungeonSet.GetNormalDungeonGroupNum() is > 0 and var chapters ? chapters : ChaptersWithoutTable;
        // Paths are kept as keys, so one that several items share is looked up once.
        foreach (var path in IconsToLoad())
            iconPaths[path] = 1;

        yield return Wait.All(loadHalfBodyBundle(), loadEffectBundle());
        // Set before the icons are looked up, so a later call ends at once even while they are
        // still coming in.
        settingsLoaded = true;

        // Five paths take three rounds: two, two and one.
        foreach (var pair in iconPaths.Keys.Chunk(IconsInAFrame))
        {
            foreach (var path in pair)
            {
                // A path without a picture gets no entry in icons.
                if (Runtime.Current.Single<Pictures>().Find(path) is { } icon)
                    icons[path] = icon;
            }

            yield return null;
        }

        iconPaths.Clear();
        yield return null;
    }

    private static IEnumerable<string> IconsToLoad()
    {
        var items = itemTemplateSet.Items.Values.SelectMany(static kind => kind.Values).Select(static item => (ItemIconResourceDirectoryPrefix, item.IconName));
        var heads = cardTemplateSet.Cards.Values.Select(static card => (HeroIconResourceDirectoryPrefix, card.HeadUrl));
        // Names that are empty or "0" are dropped; extraIconPaths join after that filter and pass
        // as they are.
        return items.Concat(heads).Where(static icon => icon.Item2 is not ("" or "0")).Select(static icon => $"{icon.Item1}/{icon.Item2}").Concat(extraIconPaths);
    }
}
