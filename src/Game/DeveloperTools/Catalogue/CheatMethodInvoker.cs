using System.Reflection;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Lists the cheats and calls them.</summary>
public static class CheatMethodInvoker
{
    /// <summary>All whose parameters have a text form. The others can still be called.</summary>
    public static CheatMethodInfo[] GetAllCheatMethods() =>
    [
        .. from type in CheatSystemUtility.GetAllCheatClasses()
           from method in CheatSystemUtility.GetAllCheatMethods(type)
           where method.GetParameters().All(static parameter => CheatValues.IsSupported(parameter.ParameterType))
           let attribute = CheatSystemUtility.GetAttributteFromMethod(method)!
           select new CheatMethodInfo(type, CheatSystemUtility.GetAttributteFromClass(type)!, method, attribute, attribute.IsInternal),
    ];

    public static CheatMethodInvokeInfo GetInvokeInfo(CheatMethodInfo methodInfo, params object[] parameterObjects) =>
        new(methodInfo.ClassGUID, methodInfo.MethodGUID, parameterObjects);

    /// <summary>Throws what the cheat throws, and for arguments of another number or type. One without a value is passed as zero.</summary>
    public static void Invoke(CheatMethodInvokeInfo methodInvokeInfo)
    {
        if (methodInvokeInfo.GetClassType() is { } type && CheatSystemUtility.GetMethodInfoByGuid(type, methodInvokeInfo.methodGUID) is { } method)
            method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, methodInvokeInfo.GetArgumentObjects(), SaveCulture.Instance);
        else
            Log.Warning($"No cheat has the GUIDs {OutsideText.Line(methodInvokeInfo.classGUID)} and {OutsideText.Line(methodInvokeInfo.methodGUID)}.");
    }
}
