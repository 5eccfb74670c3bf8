namespace Encore.Game.Kestrow.DressFramework;

/// <summary>How a body is held. Objects of a character whose names begin with the pose's belong to it.</summary>
public class CharacterPose : Enumeration
{
    public static readonly CharacterPose None = new(0, nameof(None));
    public static readonly CharacterPose Sit = new(232, nameof(Sit));
    public static readonly CharacterPose Stand = new(432, nameof(Stand));

    public CharacterPose() : this(0, null) { }

    public CharacterPose(int id, string? name) : base(id, name) { }

    public override Type Type => typeof(CharacterPose);
}
