namespace Encore.Game;

public enum TimeObjectType
{
    Miliseconds,
    Seconds,
    Minutes,
    Hours,
    Days,
}

/// <summary>An amount of time as a person writes it down: a number and its unit.</summary>
public class TimeObject
{
    public double value;
    public TimeObjectType type;

    public TimeObject() { }

    public TimeObject(double value, TimeObjectType type)
    {
        this.value = value;
        this.type = type;
    }

    public TimeSpan TimeSpan => type switch
    {
        TimeObjectType.Miliseconds => TimeSpan.FromMilliseconds(value),
        TimeObjectType.Seconds => TimeSpan.FromSeconds(value),
        TimeObjectType.Minutes => TimeSpan.FromMinutes(value),
        TimeObjectType.Hours => TimeSpan.FromHours(value),
        TimeObjectType.Days => TimeSpan.FromDays(value),
        _ => TimeSpan.Zero,
    };

    public static implicit operator TimeSpan(TimeObject time) => time.TimeSpan;
}
