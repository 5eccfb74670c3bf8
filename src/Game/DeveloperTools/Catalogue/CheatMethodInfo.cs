using System.Reflection;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The description of one cheat.</summary>
public sealed class CheatMethodInfo
{
    [Serialized] private string classGUID = "", className = "", classDescription = "", methodGUID = "", methodName = "", methodDescription = "";
    [Serialized] private bool isInternal;
    [Serialized] private ParameterInfo[] parameters = [];

    public CheatMethodInfo(string classGuid, string methodGuid, bool isInternal)
    {
        var type = CheatSystemUtility.GetClassByGuid(classGuid, out var classAttribute)
            ?? throw new ArgumentException("There's no Cheat Class with the GUID " + classGuid);
        var method = CheatSystemUtility.GetMethodInfoByGuid(type, methodGuid, out var methodAttribute)
            ?? throw new ArgumentException($"There's no Cheat Method in the class {type.Name} with the GUID {methodGuid}");
        Initialize(type, classAttribute!, method, methodAttribute!, isInternal);
    }

    public CheatMethodInfo(Type classType, CheatClassAttribute classAttribute, MethodInfo methodInfo, CheatMethodAttribute methodAttribute, bool isInternal) =>
        Initialize(classType, classAttribute, methodInfo, methodAttribute, isInternal);

    public string ClassGUID => classGUID;
    public string ClassName => className;
    public string ClassDescription => classDescription;
    public string MethodGUID => methodGUID;
    public string MethodName => methodName;
    public string MethodDescription => methodDescription;
    public bool IsInternal => isInternal;
    public IReadOnlyList<ParameterInfo> Parameters => parameters;

    public void Initialize(Type classType, CheatClassAttribute classAttribute, MethodInfo methodInfo, CheatMethodAttribute methodAttribute, bool isInternal)
    {
        (classGUID, className, classDescription) = (classAttribute.GUID, classType.Name, classAttribute.Description);
        (methodGUID, methodName, methodDescription) = (methodAttribute.GUID, methodInfo.Name, methodAttribute.Description);
        this.isInternal = isInternal;
        parameters = Array.ConvertAll(methodInfo.GetParameters(), static parameter => new ParameterInfo(parameter));
    }

    public sealed class ParameterInfo(System.Reflection.ParameterInfo parameter)
    {
        [Serialized] private string internalType = parameter.ParameterType.FullName!, type = parameter.ParameterType.Name, name = parameter.Name!;
        [Serialized] private bool hasDefaultValue = parameter.HasDefaultValue;
        [Serialized] private string? defaultValue = parameter.HasDefaultValue ? CheatValues.Write(parameter.DefaultValue) : null;

        /// <summary>"System.Int32".</summary>
        public string InternalType => internalType;

        /// <summary>"Int32".</summary>
        public string Type => type;
        public string Name => name;
        public bool HasDefaultValue => hasDefaultValue;
        public string? DefaultValue => defaultValue;
    }
}
