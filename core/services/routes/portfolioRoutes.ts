import type { ExperienceGroups, Journey } from '@/core/api/records/journey';
import type { UserRecord } from '@/core/api/records/userRecord';
import { readFlag, readId, readNumber, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';
import { oneOf } from './oneOf';
import type { RefreshProfile } from './refreshProfile';

interface SongChooserParams extends RefreshProfile {
  /** The chosen form takes the chooser's place, so that closing it leads to the screen before. */
  navigateBackOnDone?: boolean;
}

/** A song on another site, as its form has it. */
interface SongLinkValues {
  id_journey: Id;
  title: string;
  songUrl: string;
  description: string;
}

interface ExperienceListParams extends RefreshProfile {
  idUser?: Id;
  category?: keyof ExperienceGroups;
  title?: string;
}

interface ExperienceEditParams {
  experience?: Journey;
  /** Loads the list anew. */
  refreshData?: () => unknown;
}

export type WorkCategory = 'song' | 'video' | 'picture' | 'journey' | 'performance';

/** What an artwork is changed as: the list of its pictures. */
export type ListedWork = Journey | readonly Journey[];

/** A list without actions has its own. */
interface WorkListParams extends RefreshProfile {
  category?: WorkCategory;
  /** Whose works these are; a link knows only the id. */
  user?: Id | Pick<UserRecord, 'id_user' | 'full_name'>;
  actionAdd?: () => void;
  actionEdit?: (work: ListedWork) => void;
  actionDelete?: (idWork: Id) => void;
}

/** One picture of the gallery; only artworks have more than an address and a title. */
export interface GalleryImage {
  url?: string;
  title?: string;
  description?: string;
  id_journey?: Id;
  owner?: Pick<UserRecord, 'id_user' | 'profile_picture' | 'full_name' | 'job_title'>;
  id_user?: Id;
}

interface ArtworkGridParams extends RefreshProfile {
  /** Shown until `getArtwork` has given them anew. */
  images?: readonly GalleryImage[];
  getArtwork?: () => Promise<readonly Journey[]>;
}

export interface PortfolioRoutes {
  ProfileAddSongScreen: SongChooserParams | undefined;
  SongLinkForm: ({ initialValues?: SongLinkValues } & RefreshProfile) | undefined;
  ProfileAddVideoScreen: ({ initialValues?: Journey & { videoUrl?: string } } & RefreshProfile) | undefined;
  /** An artwork is changed as the list of its pictures. */
  ProfileAddArtScreen: ({ initialValues?: readonly Journey[] } & RefreshProfile) | undefined;
  ProfileShowArtScreen: { idJourney?: Id };
  CreateExperience: RefreshProfile | undefined;
  CreateExperienceMusic: RefreshProfile | undefined;
  CreateExperiencePerformance: ({ experience?: Journey } & RefreshProfile) | undefined;
  CreateExperienceFinish: ({ experienceType?: keyof ExperienceGroups } & RefreshProfile) | undefined;
  ListExperienceScreen: ExperienceListParams;
  EditExperienceMusic: ExperienceEditParams;
  EditExperiencePerformance: ExperienceEditParams;
  /** `userType` is the member's package in lower case; `limit` says that it holds no further file. */
  Song: (SongChooserParams & { userType?: string; limit?: boolean }) | undefined;
  /** `id` names the song to change, `accountType` the member's package in lower case. */
  SongFileForm: ({ id?: Id; accountType?: string } & RefreshProfile) | undefined;
  WorkListScreen: WorkListParams;
  ProfileShowArtScreenNoTab: { idJourney?: Id };
  DetailExperienceScreen: { data?: Journey };
  GalleryScreen: { images?: readonly GalleryImage[]; index?: number } & RefreshProfile;
  ArtworkGridScreen: ArtworkGridParams;
}

export const portfolioLinks: LinkParameters<PortfolioRoutes> = {
  ProfileAddSongScreen: { navigateBackOnDone: readFlag },
  SongLinkForm: {},
  ProfileAddVideoScreen: {},
  ProfileAddArtScreen: {},
  ProfileShowArtScreen: { idJourney: readId },
  CreateExperience: {},
  CreateExperienceMusic: {},
  CreateExperiencePerformance: {},
  CreateExperienceFinish: { experienceType: oneOf('music', 'performance') },
  ListExperienceScreen: { idUser: readId, category: oneOf('music', 'performance'), title: readText },
  EditExperienceMusic: {},
  EditExperiencePerformance: {},
  Song: { navigateBackOnDone: readFlag, userType: readText, limit: readFlag },
  SongFileForm: { id: readId, accountType: readText },
  WorkListScreen: { category: oneOf('song', 'video', 'picture', 'journey', 'performance'), user: readId },
  ProfileShowArtScreenNoTab: { idJourney: readId },
  DetailExperienceScreen: {},
  GalleryScreen: { index: readNumber },
  ArtworkGridScreen: {},
};
