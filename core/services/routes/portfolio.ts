import type { ExperienceGroups, Journey } from '@/core/api/records/journey';
import type { UserRecord } from '@/core/api/records/userRecord';
import { readFlag, readId, readNumber, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';
import { oneOf } from './oneOf';

interface SongChooserParams {
  /** If true, the song form replaces the song chooser. So leaving the form doesn't lead back to the song chooser. */
  navigateBackOnDone?: boolean;
}

/** The form values of a song that was added as a link to another website. */
interface SongLinkValues {
  id_journey: Id;
  title: string;
  songUrl: string;
  description: string;
}

interface ExperienceListParams {
  idUser?: Id;
  category?: keyof ExperienceGroups;
  title?: string;
}

interface ExperienceEditParams {
  experience?: Journey;
}

export type WorkCategory = 'song' | 'video' | 'picture' | 'journey' | 'performance';

/** A row in a list of works. For an artwork, this is an array with one entry for each of its pictures. */
export type ListedWork = Journey | readonly Journey[];

/**
 * `actionAdd`, `actionEdit` and `actionDelete` replace what the screen does when the member adds, edits or deletes a work.
 */
interface WorkListParams {
  category?: WorkCategory;
  /** The owner of the works. If a link has opened the screen, this is only the owner's id. */
  user?: Id | Pick<UserRecord, 'id_user' | 'full_name'>;
  actionAdd?: () => void;
  actionEdit?: (work: ListedWork) => void;
  actionDelete?: (idWork: Id) => void;
}

/** A picture in the gallery. Only pictures of artworks have more than `url` and `title`. */
export interface GalleryImage {
  url?: string;
  title?: string;
  description?: string;
  id_journey?: Id;
  owner?: Pick<UserRecord, 'id_user' | 'profile_picture' | 'full_name' | 'job_title'>;
  id_user?: Id;
}

interface ArtworkGridParams {
  /** The pictures that are shown until `getArtwork` has loaded the current ones. */
  images?: readonly GalleryImage[];
  getArtwork?: () => Promise<readonly Journey[]>;
}

export interface PortfolioRoutes {
  ProfileAddSongScreen: SongChooserParams | undefined;
  SongLinkForm: { initialValues?: SongLinkValues } | undefined;
  ProfileAddVideoScreen: { initialValues?: Journey & { videoUrl?: string } } | undefined;
  /** `initialValues` contains all pictures of the artwork to edit. */
  ProfileAddArtScreen: { initialValues?: readonly Journey[] } | undefined;
  ProfileShowArtScreen: { idJourney?: Id };
  CreateExperience: undefined;
  CreateExperienceMusic: undefined;
  CreateExperiencePerformance: { experience?: Journey } | undefined;
  CreateExperienceFinish: { experienceType?: keyof ExperienceGroups } | undefined;
  ListExperienceScreen: ExperienceListParams;
  EditExperienceMusic: ExperienceEditParams;
  EditExperiencePerformance: ExperienceEditParams;
  /**
   * `userType` is the member's subscription package in lower case, for example "free". `limit` is true if this package
   * doesn't allow another song file.
   */
  Song: (SongChooserParams & { userType?: string; limit?: boolean }) | undefined;
  /** `id` is the song to edit. `accountType` is the member's subscription package in lower case, for example "free". */
  SongFileForm: { id?: Id; accountType?: string } | undefined;
  WorkListScreen: WorkListParams;
  ProfileShowArtScreenNoTab: { idJourney?: Id };
  DetailExperienceScreen: { data?: Journey };
  GalleryScreen: { images?: readonly GalleryImage[]; index?: number };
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
