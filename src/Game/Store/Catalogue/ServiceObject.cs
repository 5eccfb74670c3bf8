using System.Reflection;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Something that is bought for what it does.</summary>
public class ServiceObject : GenericObject
{
    private const string NoAction = "<none>", ActionMethod = "OnBuyService";

    public string name = "";
    public Picture? sprite;

    /// <summary>The <see cref="OnTrade"/> that runs after a purchase, such as "Glenwisp.testTradeScript", and the module that it lies in.</summary>
    public string classToExcecute = "", assemblyOfClass = "";

    /// <summary>Its number in the catalogue, or -1.</summary>
    public int index => TradingManager.GetServiceIndex(this);

    public void excecuteBuyClass(NStoreObject store, double[] costs, NCurrency[] currencies)
    {
        if (classToExcecute is not ("" or NoAction)) FindAction()?.Invoke(this, store, costs, currencies);
    }

    private Action<ServiceObject, NStoreObject, double[], NCurrency[]>? FindAction()
    {
        var module = Array.Find(AppDomain.CurrentDomain.GetAssemblies(), loaded => loaded.GetName().Name == assemblyOfClass);
        var type = module?.GetType($"{typeof(OnTrade).Namespace}.{classToExcecute}");
        return type?.IsSubclassOf(typeof(OnTrade)) == true
            ? type.GetMethod(ActionMethod, BindingFlags.Public | BindingFlags.Static)?.CreateDelegate<Action<ServiceObject, NStoreObject, double[], NCurrency[]>>()
            : null;
    }
}

/// <summary>The base of what services do. A class has a static method "OnBuyService" that gets the service, the store, what was paid and in what.</summary>
public abstract class OnTrade;
