using ClientCore;
using Engine;

namespace Game;

// What nobody waits for: news of the server, and what was paid for in a window that is closed by now.
public sealed partial class GameUpdate
{
    /// <summary>Seconds for the other answers, where one press has claimed much.</summary>
    private const double RestOfClaims = 0.3;

    /// <summary>Who tells the player of the message that is being handled.</summary>
    private readonly HashSet<Component> tellers = [];

    /// <summary>Tells something that would cover a fight: whoever is away finds it when he is back in the city.</summary>
    /// <param name="delay">Seconds for which it waits in any case.</param>
    internal void TellAtHome(Action tell, double delay = 0)
    {
        session.Run(this, Tell());

        IEnumerator<Wait?> Tell()
        {
            if (delay > 0)
                yield return Wait.Seconds(delay);
            yield return Wait.Until(static () => !SceneManager.Instance.IsAway);
            tell();
        }
    }

    /// <summary>For whoever has heard of something that he doesn't show.</summary>
    internal void LeaveUntold(Component listener) => tellers.Remove(listener);

    /// <summary>Windows tell what came of what the player did there. Whoever has left them before the answer is told here.</summary>
    private void TellTheRest(Client client)
    {
        List<Reward> untold = [];
        client.OnHeard += listener =>
        {
            if (listener is Component teller && teller != this)
                tellers.Add(teller);
        };
        client.OnHandled += message =>
        {
            var isTold = tellers.Count > 0;
            tellers.Clear();
            if (isTold)
                return;
            if (message is S2C_BuyCommodity { Result: SysError.E_Ok } or S2C_BuyDisposableCommodity { Result: SysError.E_Ok })
                TellAtHome(() => Message.Instance.sendNotice("Purchased!"));
            else if (GainsOf(message) is { Count: > 0 } gains)
                TellTogether(gains);
        };

        void TellTogether(List<Reward> gains)
        {
            var isFirst = untold.Count == 0;
            untold.AddRange(gains);
            if (isFirst)
                TellAtHome(TellUntold, RestOfClaims);
        }

        void TellUntold()
        {
            TellGains(Reward.Sum(untold));
            untold.Clear();
        }
    }

    /// <summary>What a message brings the player; nothing where it refuses, or where a battle or a climb tells of it.</summary>
    private static List<Reward> GainsOf(Reply message) => message switch
    {
        S2C_GetAchievementReward aim => aim.Rewards,
        S2C_GetAchiDailyReward box => box.Rewards,
        S2C_GetRewardByMail { Result: Mail.MailResult.MR_Ok } when Instance.Client?.Question is C2S_GetRewardByMail { MailUUID: var letter } =>
            ClientData.MailData.GetAllMails().Find(mail => mail.UUID == letter)?.Rewards.ConvertAll(ClientData.CardsData.Got) ?? [],
        S2C_DoActivityAction action => UIManager.Instance.ParseRewards(Json.Parse(action.JsonString)["Rewards"]),
        S2C_UseActiveKey code => code.Rewards,
        S2C_ReceiveVitality { Reward: { } stamina } => [stamina],
        S2C_BatchReceiveVitality { Reward: NReward { Value: > 0 } stamina } => [stamina],

        S2C_GetDungeonStarReward stars => stars.Rewards,
        S2C_GetDungeonBoxReward box => box.Rewards,
        S2C_GetActivityDungeonFirstReward victory => victory.Rewards,
        S2C_ClaimChallengeDungeonPassReward victory => victory.Rewards,
        S2C_ObtainHolloksExpulsionScoreRewards goal => goal.Rewards,
        S2C_ObtainHolloksExpulsionBossKilledRewards kill => kill.Rewards,
        S2C_ObtainSummitArenaHourlyRewards hours => hours.Rewards,
        S2C_FinishMining mine => mine.Rewards,
        S2C_ObtainVesmarSearchBaseRewards find => find.Rewards,
        S2C_FinishVesmarSearchTask task => task.Rewards,
        S2C_ObtainVesmarSearchLevelRewards level => level.Rewards,
        S2C_ClaimGuildDonationReward box => box.Rewards,
        S2C_ClaimGroupPassReward { Reward: { } chest } => [chest],
        S2C_QuickPillageRobot sweep => sweep.Rewards,
        S2C_ArenaRaids sweep => sweep.Rewards,

        S2C_CardDraw draw => [.. draw.Rewards, .. draw.ExtraRewards],
        S2C_CardCombine { Result: SysError.E_Ok } shards => [new NReward(AttributeType.AT_Card, shards.CardID)],
        S2C_NotifyLotteryRewards chest => chest.RealRewards,
        S2C_OpenSelectionGift gift => gift.Rewards,
        S2C_GetVipReward pack => pack.Rewards,
        S2C_BuyVipCommodity { Reward: { } goods } => [goods],
        S2C_ItemExchange shards => shards.Rewards,
        S2C_ItemCombine { Reward: { } whole } => [whole],
        S2C_CardRecycle hero => hero.Rewards,
        S2C_EquipReset piece => piece.Rewards,
        S2C_EquipDeconstruct piece => piece.Rewards,
        S2C_HalidomReset cell => cell.Rewards,
        S2C_JewelDeconstruct jewels => jewels.Rewards,
        _ => [],
    };
}
