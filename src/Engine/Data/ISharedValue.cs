namespace Encore.Engine;

/// <summary>
/// A value that several holders share, such as a member of an enumeration. Reading a record puts a new one in its place and
/// leaves the shared one as it is.
/// </summary>
public interface ISharedValue;
