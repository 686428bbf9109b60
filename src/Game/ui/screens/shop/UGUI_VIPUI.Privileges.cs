using ClientCore;
using Engine;
using static ClientCore.VipInfo.Result;

namespace Game;

// What each VIP level allows, and the gift pack that it sells.
public sealed partial class UGUI_VIPUI
{
    /// <summary>From the top of one level's button to the next one's, and where the chosen one comes to lie.</summary>
    private const float ButtonStep = 82;
    private const float ButtonPlace = 338;

    private static readonly Refusals<VipInfo.Result> refusals = new("Failed to claim")
    {
        [VRR_LevelLimitation] = "VIP level is too low.",
        [VRR_Got] = "Cannot claim repeatedly.",
        [VRR_NoEnoughGems] = "You don't have enough Diamonds",
    };

    public Image rewardHint = null!;
    public Label currentPageLevel = null!;
    public UGUI_VIPPrivilege privilegeGameobjects = null!;
    public GridLayout mPrivilegeBtnGrid = null!;
    public SceneObject mPrivilegeBtnElement = null!;
    public Picture mBtnSelSprite = null!;

    private readonly Dictionary<int, UGUI_VIPBtnElement> mBtnElementDict = [];

    /// <summary>The level whose privileges are shown.</summary>
    private VipInfo? Shown => currentLevelIndex >= 1 ? vipInfos?.ElementAtOrDefault(currentLevelIndex) : null;

    public void onSelectVipLevel(SceneObject obj)
    {
        currentLevelIndex = int.Parse(obj.Name);
        foreach (var (level, button) in mBtnElementDict)
            button.Choose(level == currentLevelIndex ? mBtnSelSprite : null);
        SetCurrentLevelPrivilege();
    }

    public void RequestReward()
    {
        if (Shown is not { } level)
            return;
        isTheLatestVipRewardsData = false;
        Message.Instance.Ask($"Do you want to spend {level.Price:N0} Diamonds to buy?", () => Client?.getVipReward(level.CurVipLevel));
    }

    [Hears]
    public void OnGetAllVipInfo(int curExperience, List<VipInfo> infos)
    {
        (vipInfos, isTheLatestVipRewardsData) = (infos, true);
        ShowLevels();
    }

    [Hears]
    public void OnGetVipReward(int level, VipInfo.Result result, List<Reward> rewards, List<Reward.ConvertedInfo> convertedInfos)
    {
        isTheLatestVipRewardsData = vipInfos is not null;
        if (refusals.Tell(result))
            return;

        // The gate is taken while a draw is shown below the store.
        if (UIManager.Instance.getUI("CardDrawResultUI") is null
            && (convertedInfos.Count > 0 || rewards.Exists(static reward => reward.Type == AttributeType.AT_Card)))
            ShowRewardEffect(rewards, convertedInfos);
        else
            Message.Instance.SendGetRewardPrompt(rewards);
        foreach (var bought in vipInfos?.FindAll(info => info.CurVipLevel == level) ?? [])
            bought.Got = true;
        SetRewardHint();
        SetPrivilegeBtn();
        SetCurrentLevelPrivilege();
        Now.Claimed?.Invoke();

        // Dots say who can grow now.
        ClientData.CardsData.getCards(true);
    }

    private void ShowPrivileges(int level)
    {
        mTitleText.Text = "Privilege";
        recharge.SetActive(false);
        privilege.SetActive(true);
        currentLevelIndex = Math.Max(1, level);
        SetCurrentLevelPrivilege();
        mBtnElementDict.Clear();
        SetPrivilegeBtn();
    }

    /// <summary>Shows the chosen level, and the way to it or to the player's next one.</summary>
    private void SetCurrentLevelPrivilege()
    {
        if (!privilege.IsSwitchedOn || Shown is not { } shown)
            return;
        currentPageLevel.Text = $"VIP {shown.CurVipLevel} Privilege";
        privilegeGameobjects.SetPrivilegeReward(shown);
        if (VipLevel < shown.CurVipLevel)
            ShowProgress(vipInfos![currentLevelIndex - 1].Experience);
        else if (VipLevel >= TopVipLevel)
            ShowTop(vipInfos![^1].Experience);
        else
            ShowProgress(vipInfos![VipLevel].Experience);
    }

    private void SetPrivilegeBtn()
    {
        if (vipInfos is null)
            return;

        // Once the list is there, it stays where the player scrolls it.
        var isNew = mBtnElementDict.Count == 0;
        foreach (var info in vipInfos.Where(static info => info.CurVipLevel >= 1))
        {
            var button = UIManager.Instance.AddChildElementByTemplete(mPrivilegeBtnElement, $"{info.CurVipLevel}", reuse: true).Get<UGUI_VIPBtnElement>()!;
            button.Attach(info, IsWaiting(info));
            button.Choose(info.CurVipLevel == currentLevelIndex ? mBtnSelSprite : null);
            mBtnElementDict[info.CurVipLevel] = button;
        }

        UIManager.Instance.ReCalculateGridRect(mPrivilegeBtnGrid);
        if (isNew)
            Scroll(mPrivilegeBtnGrid, ButtonStep * currentLevelIndex - ButtonPlace);
    }

    /// <summary>Notices a gift pack that the player can buy, here and in the city.</summary>
    private void SetRewardHint()
    {
        UGUI_MainUI.showVipRewardNotice = vipInfos?.Exists(IsWaiting) == true;
        rewardHint.SetActive(UGUI_MainUI.showVipRewardNotice);
    }

    private static bool IsWaiting(VipInfo info) => !info.Got && info.CurVipLevel >= 1 && info.CurVipLevel <= VipLevel;

    /// <summary>Heroes come through the gate.</summary>
    private static void ShowRewardEffect(List<Reward> rewards, List<Reward.ConvertedInfo> convertedInfos) =>
        UIManager.Instance.Open(new UGUI_CardDrawResultUI.Arguments { isGettingCommonRewards = true }, (_, window) =>
            ((UGUI_CardDrawResultUI)window).OnGetVIPRewards(rewards, convertedInfos));
}
