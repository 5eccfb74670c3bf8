using System.Collections.Concurrent;
using System.Reflection;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// A kind that data names by a number. The members of a subclass are its public static fields; an instance read from data
/// equals the member with its number.
/// </summary>
public abstract class Enumeration : IComparable, ISharedValue
{
    private static readonly ConcurrentDictionary<System.Type, Enumeration[]> Members = new();

    [Serialized] private int id;

    /// <summary>Not saved: it may be put in better words one day.</summary>
    private string? name;

    protected Enumeration(int id, string? name)
    {
        this.id = id;
        this.name = name;
    }

    /// <summary>The subclass that the member belongs to.</summary>
    public abstract System.Type Type { get; }

    public int ID
    {
        get => id;
        set => id = value;
    }

    /// <summary>Data may hold the number alone: the name is then taken from the member of that number.</summary>
    public string Name
    {
        get
        {
            if (string.IsNullOrEmpty(name)) name = MembersOf(Type).FirstOrDefault(m => m.id == id)?.name;
            return name ?? "";
        }
        set => name = value;
    }

    /// <summary>All members in declared order.</summary>
    public static Enumeration[] GetMerbersOf(System.Type type) => [.. MembersOf(type)];

    public static T[] GetMerbersOf<T>() where T : Enumeration => [.. MembersOf(typeof(T)).Cast<T>()];

    public static Enumeration? GetMemberByID(System.Type type, int id) => MembersOf(type).FirstOrDefault(m => m.ID == id);

    public static T? GetMemberByID<T>(int id) where T : Enumeration => (T?)GetMemberByID(typeof(T), id);

    public static Enumeration? GetMemberByName(System.Type type, string name) => MembersOf(type).FirstOrDefault(m => m.Name == name);

    public static T? GetMemberByName<T>(string name) where T : Enumeration => (T?)GetMemberByName(typeof(T), name);

    public int CompareTo(object? other) =>
        other is Enumeration member ? id.CompareTo(member.id) : throw new ArgumentException("Only members of enumerations compare.", nameof(other));

    public override bool Equals(object? obj) => obj is Enumeration other && other.GetType() == GetType() && other.id == id;

    public override int GetHashCode() => (Type?.GetHashCode() ?? 0) ^ unchecked(id * 397);

    public override string ToString() => $"{Type.FullName}, ID: {id}, Name: {Name}";

    public static bool operator ==(Enumeration? left, Enumeration? right) => left is null ? right is null : left.Equals(right);

    public static bool operator !=(Enumeration? left, Enumeration? right) => !(left == right);

    private static Enumeration[] MembersOf(System.Type type) => Members.GetOrAdd(type, static t =>
    [
        .. t.GetFields(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly)
            .Select(f => f.GetValue(null) is Enumeration member && t.IsInstanceOfType(member) ? member
                : throw new InvalidOperationException($"{t.Name}.{f.Name} is no member of {t.Name}.")),
    ]);
}
