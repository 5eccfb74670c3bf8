using Encore.Engine;

namespace Encore.Game;

/// <summary>Help on one matter, in steps. Callers name it by its asset name.</summary>
public sealed class InformationData : DataAsset
{
    public string titleInformation = "";
    public InformationStep[] informationSteps = [];

    public string TitleInformation => Localization.Get(titleInformation);

    public sealed class InformationStep
    {
        public string stepDescription = "";
        public Picture? stepScreen;

        public string StepDescription => Localization.Get(stepDescription);
    }
}
