using Engine;

namespace Game;

/// <summary>
/// Holds the hero that the player steers, for maps and lessons to find, and hears the player's orders to its friends:
/// E sends them at the player's target, R calls them back. The same key again lets them fight as they like.
/// </summary>
public class keyboardEvent : Component
{
    private const float OrderTime = 10;

    public ActorBase? mPlayer;

    protected override void OnFrame()
    {
        var input = Runtime.Single<Input>();
        var isAttack = input.WasPressed(Key.E);
        if (!isAttack && !input.WasPressed(Key.R) || Global.isPvPBattle || !Global.OpenAI || GameManager.Instance.mFightUI is { IsPausePageOpen: true })
            return;
        var orders = PlayerAIControlInterface.Instance;
        if (!orders.HasFriends)
            return;

        // Whoever asks again when the target has fallen means the next one.
        var isOver = isAttack ? orders is { IsFocusModel: true, MainTarget: not null } : orders.IsFollowModel;
        orders.Release();
        Message.Instance.sendNotice(isOver ? "Your friends fight as they like." : Give(orders, isAttack), true);
    }

    /// <returns>What becomes of the order.</returns>
    private static string Give(PlayerAIControlInterface orders, bool isAttack)
    {
        if (!isAttack)
        {
            orders.StartFollowMode(OrderTime);
            return "Your friends stay with you for a while.";
        }

        if (orders.FindTarget() is null)
            return "Nobody is near to attack.";
        orders.StartFocusFireMode(OrderTime);
        return "Your friends attack your target.";
    }
}
