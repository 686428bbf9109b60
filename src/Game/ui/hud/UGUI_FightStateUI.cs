using Engine;

namespace Game;

/// <summary>What acts on a hero, beside its head.</summary>
public sealed class UGUI_FightStateUI : Component
{
    private const int Places = 3;

    public Image[] mSkillIcons = null!;
    public Label[] mSkillNumTexts = null!;
    public Image[] mSkillColddowns = null!;
    public Image[] mSkillColor = null!;

    private readonly ShownState[] states = new ShownState[Places];

    /// <summary>Another hero begins without the states of the one before.</summary>
    public void Clear()
    {
        foreach (var icon in mSkillIcons)
            icon.SetActive(false);
    }

    /// <summary>Nothing acts on a hero who has fallen.</summary>
    public void updateActorState(ActorBase? actor)
    {
        if (actor is not { mIsAlive: true })
        {
            Clear();
            return;
        }

        var count = ShownState.Read(actor, Clock.Time, states);
        for (var i = 0; i < Places; i++)
        {
            mSkillIcons[i].SetActive(i < count);
            if (i < count)
                states[i].Show(mSkillIcons[i], mSkillColor[i], mSkillColddowns[i], mSkillNumTexts[i]);
        }
    }
}
