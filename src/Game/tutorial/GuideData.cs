using System.Globalization;
using System.Reflection;
using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// Remembers how far the player is in the tutorials: in <see cref="Global"/>, in files of this machine and on the server.
/// </summary>
public sealed partial class GuideData
{
    private const string StepFile = "_GuideData.txt";
    private const string OpenFile = "_OpenData.txt";

    /// <summary>Whose progress is kept here: an account may have a player in each of several worlds.</summary>
    private const string RoleFile = "_GuideRole.txt";

    /// <summary>What follows the two steps in the server's list, in its order.</summary>
    private static readonly PropertyInfo[] flags =
    [
        .. new[]
        {
            nameof(Global.GuideAutoFight), nameof(Global.GuideActivityDungeon), nameof(Global.GuideHeroDungeon), nameof(Global.GuideAchieve),
            nameof(Global.GuideVemtRefine), nameof(Global.GuideSupport), nameof(Global.GuideEquipRefine), nameof(Global.GuideEndlessTower),
            nameof(Global.GuideHunt), nameof(Global.GuideWayOfTower), nameof(Global.GuideStarShop), nameof(Global.GuideAddFriend),
            nameof(Global.GuideOrg), nameof(Global.GuideEquipRecycle), nameof(Global.GuideHolloksExpulsion), nameof(Global.GuideUpgradeSkill),
            nameof(Global.GuideActivityExp), nameof(Global.GuideActivityMaterial), nameof(Global.GuideSign), nameof(Global.GuideSevenGoal),
            nameof(Global.GuideSweep), nameof(Global.GuideMysteriousShop), nameof(Global.GuideNewEquipRefine), nameof(Global.GuideNewEndlessTower),
            nameof(Global.GuideEquipUpStar), nameof(Global.GuideHallOfFame), nameof(Global.GuidePvP), nameof(Global.GuideGem),
            nameof(Global.GuidePvE), nameof(Global.GuideVesmarSearch), nameof(Global.GuideFeedingGroundBattle), nameof(Global.GuideTraining),
            nameof(Global.GuideSpecialEquip), nameof(Global.GuideChallengeDungeon),
        }.Select(static name => typeof(Global).GetProperty(name)!),
    ];

    private readonly List<int> mCompleteBranchIDList = [];

    public static GuideData Instance => Visit.Single<GuideData>();

    /// <summary>The server has told its copy since the player signed in.</summary>
    public bool isGetServerData { get; set; }

    /// <summary>The step of a guide that was finished last; −1 for none.</summary>
    public int StepID { get; set; } = -1;

    /// <summary>Reads the main tutorial's step; the key of the player's files must be set.</summary>
    public void LoadGuideData() => Global.GuideStep = Load(StepFile, Global.GuideStep);

    /// <inheritdoc cref="LoadGuideData"/>
    public void LoadSystemOpenData() => Global.OpenStep = Load(OpenFile, Global.OpenStep);

    /// <summary>Keeps the progress here and on the server.</summary>
    public void SaveGuideData()
    {
        Save(StepFile, Global.GuideStep);
        SendGuideDataToServer();
    }

    public void SaveSystemOpenData() => Save(OpenFile, Global.OpenStep);

    /// <summary>The next sign-in finds no progress on this machine: the player begins anew.</summary>
    public void ForgetFiles()
    {
        Save(StepFile, 0);
        Save(OpenFile, 0);
        FirstSteps.Forget();
    }

    /// <summary>Before the server has told its copy, it knows more than the game, and nothing is sent.</summary>
    public void SendGuideDataToServer()
    {
        if (isGetServerData)
            GameUpdate.Instance.Client?.sendGuideDataToServer([Global.GuideStep, Global.OpenStep, .. flags.Select(static f => f.GetValue(null) is true ? 1 : 0)]);
    }

    /// <summary>Joins the server's copy with the progress here, which may be further.</summary>
    [Hears(nameof(Client.OnGetCompleteGuideID))]
    public void OnGetServerData(List<int> IDList)
    {
        isGetServerData = true;
        var role = Global.player?.UUID ?? "";
        if (PlayerFile.Read(RoleFile) is { } last && last != role)
        {
            Global.GuideStep = 0;
            FirstSteps.Forget();
        }

        PlayerFile.Write(RoleFile, role);
        if (IDList.Count > 0)
            Global.GuideStep = Math.Max(Global.GuideStep, IDList[0]);
        if (IDList.Count > 1)
            Global.OpenStep = IDList[1];
        foreach (var (flag, value) in flags.Zip(IDList.Skip(2)))
            flag.SetValue(null, value == 1);
        SaveGuideData();
        UIManager.Instance.getUI("MainUI")?.Object.Send("setGuideData");
    }

    /// <summary>Whether a group of guides is finished.</summary>
    public bool IsComplete(int groupID) => mCompleteBranchIDList.Contains(groupID);

    public void AddCompleteGroup(int groupID)
    {
        if (!IsComplete(groupID))
            mCompleteBranchIDList.Add(groupID);
    }

    /// <summary>Forgets which groups are finished.</summary>
    public void ClearData() => mCompleteBranchIDList.Clear();

    private static int Load(string file, int current)
    {
        if (Global.GuideKey.Length == 0 && !Global.OpenGuide)
            return current;
        var line = (PlayerFile.Read(file) ?? "").Split('\r')[0];
        if (line.Length == 0)
            return 0;
        if (!int.TryParse(line, NumberStyles.Integer, CultureInfo.InvariantCulture, out var step))
            Log.Error($"The tutorial's progress \"{line}\" is no number.");
        return step;
    }

    private static void Save(string file, int step) => PlayerFile.Write(file, step.ToString(CultureInfo.InvariantCulture));
}
