/*
 * Numbers the battle requests from 0 without gaps; C2S_Count, 13, is no request but one past the
 * last id, so it stays last.
 */
namespace ClientCore;

/// <summary>Ids of the requests to the battle server.</summary>
public enum BC2SProtocol : byte
{
    C2S_Ping = 0,
    C2S_Login = 1,
    C2S_GameLoaded = 2,
    C2S_ActorMoveTo = 3,
    C2S_ActorStopMove = 4,
    C2S_ActorCastSkill = 5,
    C2S_ChangeActor = 6,
    C2S_RuneUse = 7,
    C2S_ExitGame = 8,
    C2S_SwitchActor = 9,
    C2S_ChangeCtrlHero = 10,
    C2S_ConcentratedFire = 11,
    C2S_Follow = 12,
    C2S_Count = 13
}
