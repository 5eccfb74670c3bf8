namespace Encore.Engine;

/// <summary>Makes a field that is not public part of the saved record or data table. <see cref="NonSerializedAttribute"/> does the reverse.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SerializedAttribute : Attribute;
