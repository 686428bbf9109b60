/*
 * Keeps the tables of state icons the battle screen reads, keyed by a skill's picture, and clears
 * helpful or harmful states together with icons. Additions pass through Shows or ShowsIcon, which
 * let through only units of the player's side and pictures that have a name; Shows also remembers
 * the skill, so that SkillBehind can lead from an icon back to it. Removals make no such check,
 * since taking away a missing key does nothing. The tables belong to the unit's current placement,
 * while the remembered skills stay with the unit itself.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// The icons of the unit's states, and how they are taken away together.
public partial class ActorBase
{
    /// <summary>The skill that each icon was shown for last.</summary>
    private readonly Dictionary<string, int> skillsOfIcons = [];

    /// <param name="bOverLap">Those that run already stay beside the new one.</param>
    /// <param name="showCD">The icon shows the time that is left.</param>
    public void addBuffToList(int nSkillID, float fTime, bool bOverLap, bool showCD) =>
        AddIcon(mShowBuffList, nSkillID, fTime, bOverLap, showCD);

    /// <inheritdoc cref="addBuffToList"/>
    public void addDeBuffToList(int nSkillID, float fTime, bool bOverLap, bool showCD) =>
        AddIcon(mShowDebuffList, nSkillID, fTime, bOverLap, showCD);

    /// <summary>
    /// Counts by picture, so skills that share one are counted together. States that have run out
    /// may still be among them, because AddIcon drops those only when the next one arrives.
    /// </summary>
    public int GetBuffListCount(int nSkillID) =>
        mShowBuffList.TryGetValue(IconOf(nSkillID), out var running) ? running.Count : 0;

    /// <summary>
    /// The number replaces the one shown before and is not added to it: 2 and then 3 shows 3.
    /// </summary>
    public void addBuffNoTime(int nSkillID, int nNum)
    {
        if (Shows(nSkillID, out var icon))
            mShowBuffNoTimeDict[icon] = nNum;
    }

    /// <summary>
    /// No skill is remembered for an icon given by its address; SkillBehind then has to search the
    /// unit's own skills, unless an earlier skill left its mark on that icon.
    /// </summary>
    public void addBuffNoTime(string iconUrl, int nNum)
    {
        if (ShowsIcon(iconUrl))
            mShowBuffNoTimeDict[iconUrl] = nNum;
    }

    public void removeBuffNoTime(int nSkillID) => removeBuffNoTime(IconOf(nSkillID));

    public void removeBuffNoTime(string iconUrl) => mShowBuffNoTimeDict.Remove(iconUrl);

    public void addDebuffNoTime(int nSkillID, int nNum)
    {
        if (Shows(nSkillID, out var icon))
            mShowDebuffNoTimeDict[icon] = nNum;
    }

    public void removeDebuffNoTime(int nSkillID) => mShowDebuffNoTimeDict.Remove(IconOf(nSkillID));

    public void addBuffLevel(int nSkillID, float fTime, int levelNum) =>
        SetLevel(mShowBuffLevel, nSkillID, fTime, levelNum);

    public void removeBuffLevel(int nSkillID) => mShowBuffLevel.Remove(IconOf(nSkillID));

    public void addDebuffLevel(int nSkillID, float fTime, int levelNum) =>
        SetLevel(mShowDebuffLevel, nSkillID, fTime, levelNum);

    /// <summary>
    /// The index is a place in the list of that icon. Later entries move down by one, so several
    /// removals must run from the highest index to the lowest. An unknown icon or an index outside
    /// the list changes nothing.
    /// </summary>
    public void removeDebuffByKey(string szUrl, int nIdx)
    {
        if (mShowDebuffList.TryGetValue(szUrl, out var running) && nIdx >= 0 && nIdx < running.Count)
            running.RemoveAt(nIdx);
    }

    /// <summary>Nothing of a skill lasts on the unit any more.</summary>
    internal void RemoveIcons(int nSkillID)
    {
        // Several skills share a picture.
        foreach (var icons in (Dictionary<string, List<BuffInUIStruct>>[])[mShowBuffList, mShowDebuffList])
            icons.GetValueOrDefault(IconOf(nSkillID))?.RemoveAll(state => state.mSkillID == nSkillID);
    }

    /// <summary>Takes away what helps the unit.</summary>
    public void removeAllBuffState()
    {
        // Where the battle is not decided here, neither states nor icons are touched.
        if (!Battle.IsDecidedHere)
            return;
        // States that keep helpful and harmful entries apart lose only the helpful ones; ending
        // them whole would take the debuffs too.
        Get<slowdownState>()?.mBuffDict.Clear();
        Get<OffsetAttackSpeedPerState>()?.mBuffDict.Clear();
        Get<OffsetMoveSpeedPerState>()?.mBuffDict.Clear();
        Get<damageIncreaseNumState>()?.mIncreaseDict.Clear();
        Get<damageIncreaseState>()?.mIncreasePerDict.Clear();
        Get<defenseState>()?.mBuffDict.Clear();
        Get<BKBState>()?.onStateEnd();
        Get<criticalRateState>()?.onStateEnd();
        Get<criticalState>()?.onStateEnd();
        Get<dodgeState>()?.onStateEnd();
        Get<OnIllusoryCurseState>()?.onStateEnd();
        Get<phyImmuneState>()?.onStateEnd();
        Get<skiImmuneState>()?.onStateEnd();
        Get<skiImmuneCountState>()?.onStateEnd();
        Get<stateImmuneState>()?.onStateEnd();
        mShowBuffList.Clear();
        mShowBuffNoTimeDict.Clear();
    }

    /// <summary>Takes away what harms the unit.</summary>
    public void removeAllDebuffState()
    {
        if (!Battle.IsDecidedHere)
            return;
        Get<slowdownState>()?.mDebuffDict.Clear();
        Get<OffsetAttackSpeedPerState>()?.mDebuffDict.Clear();
        Get<OffsetMoveSpeedPerState>()?.mDebuffDict.Clear();
        Get<stunsState>()?.onStateEnd();
        Get<battleHunger>()?.onStateEnd();
        Get<dotState>()?.onStateEnd();
        Get<curseOfTheSilent>()?.onStateEnd();
        Get<damageIncreaseNumState>()?.mIncreaseDebuffDict.Clear();
        Get<damageIncreaseState>()?.mIncreasePerDebuffDict.Clear();
        Get<defenseState>()?.mDebuffDict.Clear();
        Get<disarmState>()?.onStateEnd();
        Get<forbiddenMoveState>()?.onStateEnd();
        Get<forbiddenState>()?.onStateEnd();
        // A unit can carry several poisons at once. The copy keeps the loop steady if ending one
        // changes the unit's components.
        foreach (var dose in Object.GetAll<poison>().ToArray())
            dose.onStateEnd();
        mShowDebuffNoTimeDict.Clear();
        mShowDebuffList.Clear();
    }

    /// <summary>Shows that the unit is immune to states.</summary>
    public virtual SceneObject? ShowBuffBKB(float fTime, SceneObject? target, bool destoryObj)
    {
        if (mBuffBKBEffect is null)
            return null;
        var effect = createEffects(mBuffBKBEffect);
        effect.HangBelow(Object, Vector3.UnitY * 1.3f);
        effect.LocalDegrees = new Vector3(300, 0, 0);
        effect.LocalScale = Vector3.One;
        // Without destoryObj the time is not used, and the caller has to remove the returned
        // effect.
        if (destoryObj)
            effect.DestroyAfter(fTime);
        return effect;
    }

    /// <summary>The skill whose state an icon shows; none for what comes from no skill.</summary>
    internal SkillTemplate? SkillBehind(string icon)
    {
        // The skill last shown with the icon wins, then the first of the unit's own with that
        // picture. With neither, -1 is looked up, and only a template with a positive ID counts as
        // found.
        var id = skillsOfIcons.TryGetValue(icon, out var known) ? known : SkillDict.Values.FirstOrDefault(own => IconOf(own.ID) == icon)?.ID ?? -1;
        return SkillTemplateSet.Instance.getSkillTemplate(id) is { ID: > 0 } skill ? skill : null;
    }

    private static string IconOf(int skillID) => SkillTemplateSet.Instance.getSkillTemplate(skillID).IconUrl;

    /// <summary>The battle screen shows the states of the player's side only.</summary>
    private bool ShowsIcon(string icon) => IsPlayerSide && icon.Length > 0;

    /// <summary>
    /// Where skills share a picture, the latest one overwrites the remembered skill.
    /// </summary>
    private bool Shows(int skillID, out string icon)
    {
        icon = IconOf(skillID);
        if (!ShowsIcon(icon))
            return false;
        skillsOfIcons[icon] = skillID;
        return true;
    }

    private void AddIcon(
        Dictionary<string, List<BuffInUIStruct>> icons, int skillID, float seconds, bool overlaps, bool showsTime)
    {
        if (!Shows(skillID, out var icon))
            return;
        if (!icons.TryGetValue(icon, out var running))
            icons[icon] = running = [];
        // With overlap only entries already past their end go: at 10 seconds one that ended at 9.5
        // is dropped, one ending at 10 stays. Without it the new entry replaces all under this
        // picture, those of other skills included.
        if (overlaps)
            running.RemoveAll(state => state.mBuffEndTime < Now);
        else
            running.Clear();
        running.Add(new BuffInUIStruct(seconds, Now + seconds, 0, showsTime, skillID));
    }

    /// <summary>
    /// One entry per picture: a new level replaces the old one and starts its time afresh, so 5
    /// seconds set at 12 end at 17.
    /// </summary>
    private void SetLevel(Dictionary<string, BuffInUIStruct> icons, int skillID, float seconds, int level)
    {
        if (Shows(skillID, out var icon))
            icons[icon] = new BuffInUIStruct(seconds, Now + seconds, level, true, skillID);
    }
}
