namespace Encore.Game;

/// <summary>An idol that stands free in a room, and its moods.</summary>
public class RiroActivityController : CharacterActivityController
{
    public enum RiroState
    {
        Sad = 0,
        Angry = 1,
        Hungry = 2,
        Idle = 3,
        Nauseous = 4,
        Sing = 5,
        Sleepy = 6,
        Stinky = 7,
        Tired = 8,
        Moving = 9,
        DanceHands = 10,
        PhoneSelfie = 11,
        Talking = 12,
        Hydrate = 13,
        PhonePhoto = 14,
        Phone = 15,
        Laugthing = 16,
    }

    public RiroData? riroData;

    public RiroData? RiroData => riroData;
    public DressCharacter? DressCharacter => characterDress;

    public void ChangeState(RiroState state) { }

    public void RecibedRequest(Request request) { }

    public void CheckRequest() { }

    public void ResetIdle() { }
}
