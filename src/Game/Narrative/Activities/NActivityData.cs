using Encore.Engine;

namespace Encore.Game;

/// <summary>One thing that a story scene can show: a visitor with something to say, an actor, a backdrop.</summary>
public abstract class NActivityData : DataAsset
{
    /// <summary>Unique. The thousands are the scene's id.</summary>
    public int id;
    public int localId;
    public string dataName = "";
    public NActivityType type;
    [NonSerialized] public NSceneData? scene;
    public FocusSettings focusSettings = new();
    public NNarrativeActivityExclusions exclusions;
    public string activityControllerTemplatePathInResources = "";
    [NonSerialized] public NActivityController? runtimeCachedActivityController;
    public bool interactable;
    public bool showInteractionIcon;
    public float focusZoomPercent = 50;
    public CameraDrag.FocusAxis focusAxis = CameraDrag.FocusAxis.Everything;
    public CameraDrag.FocusAxis focusResetAxis = CameraDrag.FocusAxis.Everything;

    private Template? controllerTemplate;

    protected NActivityData()
    {
        type = RequiredSubclassInfo.ActivityType;
        exclusions = new NNarrativeActivityExclusions(this);
    }

    /// <summary>The kind's class and number. It is asked while the activity is being made.</summary>
    public abstract NRequiredActivityInfo RequiredSubclassInfo { get; }

    public int Id => id;
    public int LocalId => localId;
    public string DataName => dataName;
    public NActivityType Type => type;
    public NSceneData? Scene => scene;
    public FocusSettings FocusSettings => focusSettings;
    public NNarrativeActivityExclusions ExclusionDependencies => exclusions;
    public bool Interactable => interactable;
    public float FocusZoomPercent => focusZoomPercent;
    public CameraDrag.FocusAxis FocusAxis => focusAxis;
    public CameraDrag.FocusAxis FocusResetAxis => focusResetAxis;

    /// <summary>For messages.</summary>
    public string FullDataName => $"({id}) {dataName}";

    /// <summary>
    /// Makes the activity's instances. Activities may name the same template; each copy knows the activity it was made for before its
    /// hooks run.
    /// </summary>
    public Template? ControllerTemplate => controllerTemplate ??= Assets.Find<Template>(activityControllerTemplatePathInResources)
        ?.Variant(dataName, copy => copy.GetInChildren<NActivityController>(includeInactive: true)!.data = this);

    /// <summary>The controller as its template declares it; ask it for instances.</summary>
    public NActivityController? ActivityController =>
        runtimeCachedActivityController ??= ControllerTemplate?.Prototype.GetInChildren<NActivityController>(includeInactive: true);
}
